import './ui/theme/theme.css'
import './core/root/pages'
import { bootApp } from './core/root/boot'

void bootApp()
