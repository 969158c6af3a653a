import { Observable } from '../../core/base/observable'

/** Ready-made folders by industry. */
export class StarterKits extends Observable {}
