import { Observable } from '../../core/base/observable'

/** Cards about companies, vulnerabilities and threats. */
export class Insights extends Observable {}
