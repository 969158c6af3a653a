import { Observable } from '../../core/base/observable'

/** Files uploaded to the team. */
export class EnterpriseAssets extends Observable {}
