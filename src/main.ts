import './ui/theme/theme.css'
import './core/root/pages'
import { bootApp } from './core/root/boot'
import { supportSocialPosts } from './core/root/social-posts'

supportSocialPosts()
void bootApp()
