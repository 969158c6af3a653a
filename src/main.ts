import './ui/theme/theme.css'
import { bootApp } from './core/root/boot'

void bootApp()
