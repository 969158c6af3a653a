import { Observable } from './observable'

/** The signed-in user. */
export class Profile extends Observable {}
