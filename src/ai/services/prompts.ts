import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { StreamPrompt } from '../../model/stream/stream-prompt'

/** Chooses what stands between the articles of a list. */
export class Prompts extends Observable {
  async askPrompt(options: { layout?: string } = {}): Promise<StreamPrompt | undefined> {
    return unbuilt(options)
  }
}
