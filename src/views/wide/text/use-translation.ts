/*
 * Decides whether an article is shown translated. The preference for its language comes first, and
 * the user's switch back to the original is local state on top of it.
 */
import { useState } from 'react'
import { useServiceObserver, useServiceValue } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { isAutoTranslationEnabled } from '../../../model/language/translation'

export interface Translation {
  /** The user wants articles in this language translated. */
  isEnabled: boolean
  /**
   * False if translation is off for the language, whatever `toggle` was set to.
   */
  isShown: boolean
  /** To the original and back. */
  toggle: () => void
}

export function useTranslation({ jsonInfo }: JSONEntry): Translation {
  const isEnabled = useServiceValue('preferences', 'onPreferenceChanged', () =>
    isAutoTranslationEnabled(jsonInfo.language),
  )
  const [isOriginalWanted, setIsOriginalWanted] = useState(false)
  useServiceObserver('preferences', {
    onPreferenceChanged(name) {
      // A new choice in this preference overrides an earlier wish for the original.
      if (name === 'translationSelectPref') setIsOriginalWanted(false)
    },
  })
  return {
    isEnabled,
    isShown: isEnabled && !isOriginalWanted,
    toggle: () => setIsOriginalWanted(!isOriginalWanted),
  }
}
