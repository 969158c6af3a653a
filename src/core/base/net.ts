import { Observable } from './observable'

/** Requests to the cloud, as text. */
export class Net extends Observable {}
