import { Observable } from '../base/observable'

/** Signing in. */
export class AuthService extends Observable {}
