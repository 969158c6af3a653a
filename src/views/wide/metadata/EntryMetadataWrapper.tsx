/*
 * Splits the reasons into the first and the others and places the basic metadata between them,
 * depending on the layout. The order of `reasons` is taken as given, so the caller decides which
 * one leads. `titleOnly` leaves out the basic metadata, and `cards` leaves out everything after
 * it.
 */
import type { ReactNode } from 'react'
import { isAutoTranslationEnabled } from '../../../model/language/translation'
import { classNames } from '../../../ui/kit/base/class-names'
import { InterestingMetadataWrapper } from '../../article/metadata/InterestingMetadata'
import { EntryMetadataBasic, type EntryMetadataBasicProps } from './EntryMetadataBasic'
import './EntryMetadataWrapper.css'
import { ReasonChip, TranslationChip } from './ReasonChip'
import type { Reason } from './reasons'

interface EntryMetadataWrapperProps extends EntryMetadataBasicProps {
  reasons: Reason[]
}

/** Arranges the line: the most important reason, then the source, author and date, then the other reasons. */
export function EntryMetadataWrapper({ reasons, ...basic }: EntryMetadataWrapperProps) {
  const { entry, layout = 'magazine' } = basic
  const code = entry.getLanguageCode()
  // Holds the translated content or a falsy value, and is only tested for truth. English articles
  // never count as translated.
  const isTranslated = code !== 'en' && isAutoTranslationEnabled(code) && entry.getTranslatedContent()
  const [first, ...others] = reasons
  const isTitleOnly = layout === 'titleOnly'

  const setApart = (key: string, chip: ReactNode, separatorSide: 'left' | 'right') => (
    <InterestingMetadataWrapper key={key} layout={layout} separatorSide={separatorSide}>
      {chip}
    </InterestingMetadataWrapper>
  )
  // The reason doubles as the React key, so `others` must not hold the same one twice.
  const draw = (reason: Reason, separatorSide: 'left' | 'right') =>
    setApart(reason, <ReasonChip entry={entry} reason={reason} />, separatorSide)
  const side = isTitleOnly ? 'right' : 'left'
  // Of five reasons, an untranslated article shows all five; a translated one shows the first and
  // two more, then the translation chip. In `cards`, either shows just the first.
  return (
    <div className={classNames('EntryMetadataWrapper', `EntryMetadataWrapper--${layout}`)}>
      {first && draw(first, 'right')}
      {!isTitleOnly && <EntryMetadataBasic {...basic} />}
      {layout !== 'cards' &&
        others.slice(0, isTranslated ? 2 : undefined).map((reason) => draw(reason, side))}
      {layout !== 'cards' && isTranslated && setApart('translation', <TranslationChip entry={entry} />, side)}
    </div>
  )
}
