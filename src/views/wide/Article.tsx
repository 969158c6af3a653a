/*
 * Lays out one article, from its title and metadata through notes, text and PDF preview to outside
 * links and related entries. The entry is looked up by id, so most parts draw its latest state,
 * while the text stays with the object that was opened. The translation state and the file address
 * are obtained once here and passed down, so the title and the text work with the same values. The
 * helpers at the end listen to services for debugging notices and for copies saved elsewhere.
 */
import { useState } from 'react'
import { useAsked, usePreference, useServiceObserver, useServiceValue } from '../../core/base/service-hooks'
import { ReadLaterIntegrations } from '../../model/account/integrations'
import { toWebAddress } from '../../model/address/web-address'
import type { JSONEntry } from '../../model/entry/entry'
import { getEntryCollectionId } from '../../model/entry/entry-labels'
import { isChangelogFeed, isProductAnnouncementUrl } from '../../model/product-site'
import { ButtonRow } from '../../ui/kit/base/ButtonRow'
import { classNames } from '../../ui/kit/base/class-names'
import { Link } from '../../ui/kit/base/Link'
import { LinkButton } from '../../ui/kit/base/LinkButton'
import { DarkCodeBlock } from '../../ui/kit/media/CodeBlock'
import { useEntry } from '../article/use-entry'
import { EntryStackablePrompts } from '../entry/insights/EntryStackablePrompts'
import { RelatedEntriesSection } from '../entry/insights/RelatedEntriesSection'
import { PdfPreview } from '../entry/page/PdfPreview'
import './Article.css'
import { ArticleMetadata } from './metadata/ArticleMetadata'
import { CommonTopics } from './metadata/CommonTopics'
import { EditableNotes } from './notes/EditableNotes'
import { findWideService } from './services'
import { ArticleText } from './text/ArticleText'
import { ArticleTitle } from './text/ArticleTitle'
import { ArticleTranslationMessage } from './text/ArticleTranslationMessage'
import { useTranslation } from './text/use-translation'
import { ShareBar } from './toolbar/ShareBar'

interface ArticleProps {
  /** Where the article was opened from. */
  contextStream?: string
  /**
   * Drawn as it is while useEntry has nothing for this id, and always what the text receives.
   */
  entry: JSONEntry
  /** Opened within a list, below its row. */
  isInlined?: boolean
  /** Of the articles that are open in a list, the one that keys are for. */
  isSelected?: boolean
  /**
   * Reaches only the share bar, so it has no effect unless the article is inlined.
   */
  onKeepUnread: () => void
}

/** An article to read on a wide screen. Another one needs another key. */
export function Article({
  contextStream,
  entry: openedEntry,
  isInlined = false,
  isSelected = false,
  onKeepUnread,
}: ArticleProps) {
  // A later answer of the cloud may have replaced the entry.
  const entry = useEntry(openedEntry.id) ?? openedEntry
  // Takes the id and not the object, so a replaced entry keeps its debugging state.
  const isDebugged = useIsDebugged(entry.id)
  // Switched on by a click in the prompts and read by the text. Nothing here switches it off
  // again, so it lasts as long as this component stays mounted.
  const [shouldHighlightAllMitreAttacks, setShouldHighlightAllMitreAttacks] = useState(false)
  const [enableAnnotations] = usePreference('enableAnnotations')
  const [enableCommonTopics] = usePreference('enableCommonTopics')
  // Only the first filter is named in the warning below. An empty list leaves this undefined, and
  // the warning is not drawn.
  const [filter] = entry.listFilters()
  const pdf = entry.getPdfLink()
  // Such news gets neither prompts nor notes, whereas a changelog feed loses only the prompts.
  const isOwnNews = isProductAnnouncementUrl(entry.feedId)
  const translation = useTranslation(entry)
  const showTranslation = translation.isShown
  // Stays undefined while the answer is pending and for an entry without a file, so the title and
  // the text must cope without it.
  const { answer: fileUrl } = useAsked(() => askFileUrl(entry), {}, entry.id)

  return (
    <article className={classNames('Article', isInlined && 'Article--inlined')}>
      <header className="Article__header">
        {!entry.metadata.hasCustomHeader && (
          <ArticleTitle
            entry={entry}
            fileUrl={fileUrl}
            isInlined={isInlined}
            showTranslation={showTranslation}
          />
        )}
        <ArticleMetadata contextStream={contextStream} entry={entry} showTranslation={showTranslation} />
        <ArticleTranslationMessage entry={entry} translation={translation} />
        {isInlined && (
          <ShareBar
            contextStream={contextStream}
            entry={entry}
            isSelected={isSelected}
            onKeepUnread={onKeepUnread}
          />
        )}
      </header>
      {isDebugged && (
        <DarkCodeBlock
          code={JSON.stringify(entry.jsonInfo, null, 2)}
          language="json"
          modalTitle="Article metadata"
        />
      )}
      {filter && (
        <p className="Article__warning">
          Article removed from your feeds by your <b>{filter.searchQuery || filter.label || filter.text}</b>{' '}
          mute filter
        </p>
      )}
      {!isOwnNews && !isChangelogFeed(entry.feedId) && (
        <EntryStackablePrompts
          contextStream={contextStream}
          entry={entry}
          onHighlightAllMitreAttacksClick={() => setShouldHighlightAllMitreAttacks(true)}
          showTranslation={showTranslation}
        />
      )}
      {!isOwnNews && enableAnnotations === 'yes' && (
        <EditableNotes contextStream={contextStream} entry={entry} />
      )}
      <OutsideCopies entry={entry} />
      <ArticleText
        contextStream={contextStream}
        // Another entry would begin the text anew.
        entry={openedEntry}
        fileUrl={fileUrl}
        isInlined={isInlined}
        shouldHighlightAllMitreAttacks={shouldHighlightAllMitreAttacks}
        showTranslation={showTranslation}
      />
      {pdf && <PdfPreview href={pdf} title={entry.getTitle()} />}
      <OutsideLinks entry={entry} />
      {!isInlined && enableCommonTopics === 'yes' && (
        <CommonTopics entry={entry} streamId={getEntryCollectionId(entry)} />
      )}
      <RelatedEntriesSection entry={entry} isInlineEntry />
    </article>
  )
}

/**
 * Each notice for this entry flips the state, so a second one hides the metadata again. Notices
 * with another id are ignored, which keeps several open articles in a list apart.
 */
function useIsDebugged(entryId: string) {
  const [isDebugged, setIsDebugged] = useState(false)
  useServiceObserver('reader', {
    onDebugEntry(id) {
      if (id === entryId) setIsDebugged(!isDebugged)
    },
  })
  return isDebugged
}

/** Of a document that the user has uploaded. */
async function askFileUrl(entry: JSONEntry): Promise<string | undefined> {
  // An entry without a file id resolves to undefined without a request, and so does one whose
  // files service cannot be found.
  const fileId = entry.getFileId()
  return fileId ? findWideService('files')?.askFileUrl(fileId) : undefined
}

/** Leads to what has been made of the article elsewhere. */
function OutsideCopies({ entry }: { entry: JSONEntry }) {
  // Each value serves as decoration key, React key, link target and visible name at once, so
  // changing one changes all four.
  const services = [ReadLaterIntegrations.evernote, ReadLaterIntegrations.oneNote]
  // Called to draw again, not for its result. Decorations can change on an entry object that stays
  // the same, and a joined string compares by content where a fresh array would differ every time.
  useServiceValue('integrations', 'onDecorationChanged', () =>
    services.map((service) => entry.getDecoration(service)).join(),
  )
  return services.map((service) => {
    // A service without a usable address yields no paragraph, so an article that was never saved
    // shows nothing here.
    const address = toWebAddress(entry.getDecoration(service))
    return (
      address && (
        <p key={service} className="Article__copy">
          Also{' '}
          <Link href={address} target={service}>
            saved in {service}
          </Link>
        </p>
      )
    )
  })
}

function OutsideLinks({ entry }: { entry: JSONEntry }) {
  const { isNewsletter, isRedditFeed } = entry.metadata
  // A Reddit entry with both addresses gets two buttons, another entry at most one. The filter
  // drops a label whose address is missing.
  const links = [
    { href: entry.getBestLink(), label: 'Visit website' },
    { href: isRedditFeed ? toWebAddress(entry.jsonInfo.originId) : undefined, label: 'View conversation' },
  ].filter(({ href }) => href)
  // Tested after the filter, so that no empty row is drawn. A newsletter gets no buttons even when
  // it has a link.
  if (isNewsletter || links.length === 0) return null
  return (
    <ButtonRow className="Article__links">
      {links.map(({ href, label }) => (
        <LinkButton key={label} href={href} importance="secondary" newWindow size="xlarge">
          {label}
        </LinkButton>
      ))}
    </ButtonRow>
  )
}
