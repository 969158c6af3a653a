/*
 * Maps each sign-in provider to the icon on its button.
 */
import type { LucideIcon } from 'lucide-react'
import type { SignInProviderId } from '../../../model/account/sign-in-providers'
import {
  AppleSign,
  Email,
  EvernoteSign,
  FacebookSign,
  GoogleSign,
  Key,
  MicrosoftSign,
  TwitterSign,
} from '../../icons'

/**
 * The `Record` type makes a new provider id fail to compile until it has an icon here.
 */
export const providerSigns: Record<SignInProviderId, LucideIcon> = {
  apple: AppleSign,
  evernote: EvernoteSign,
  facebook: FacebookSign,
  google: GoogleSign,
  microsoft: MicrosoftSign,
  saml: Key,
  tandro: Email,
  twitter: TwitterSign,
}
