/*
 * Loads the theme's styles and the pages, then starts the app.
 */
import './ui/theme/theme.css'
import './app/pages'
import { bootApp } from './app/boot'
import { supportSocialPosts } from './app/social-posts'

supportSocialPosts()
void bootApp()
