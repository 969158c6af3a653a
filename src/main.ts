import { bootApp } from './core/root/boot'

void bootApp()
