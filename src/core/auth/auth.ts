import { Observable } from '../base/observable'
import { unbuilt } from '../base/unbuilt'

/** What the phone's own Google sign-in gives. */
export interface GoogleAuth {
  /** The identity token. */
  auth?: string | null
  googleId?: string | null
  userEmail?: string | null
  tokenType: 'idToken'
}

/** What the phone's own Apple sign-in gives. */
export interface AppleAuth {
  idToken?: string
  user?: string | null
}

/** Signing in. */
export class AuthService extends Observable {
  /** Starts signing in with one provider. */
  continueFlow(mode: 'signup' | 'signin' | 'login', providerId?: string, loginHint?: string): void {
    unbuilt(mode, providerId, loginHint)
  }

  /** Takes the `tandro://oauth` link with which the sign-in pages answer. */
  processCallbackUrl(link: string): void {
    unbuilt(link)
  }

  async finishGoogleNativeAuth(google: GoogleAuth): Promise<void> {
    unbuilt(google)
  }

  async finishAppleNativeAuth(apple: AppleAuth): Promise<void> {
    unbuilt(apple)
  }

  finishWithError(error?: unknown, detail?: unknown): void {
    unbuilt(error, detail)
  }
}
