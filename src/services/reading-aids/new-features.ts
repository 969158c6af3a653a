import { Observable } from '../../core/base/observable'

interface NewFeaturesEvents {
  onStarFeatureEntryChanged: []
}

/** What is new in Tandro, shown once. */
export class NewFeatures extends Observable<NewFeaturesEvents> {}
