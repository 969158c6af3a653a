import type { JSONEntry } from '../../../model/entry/entry'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import { ContentBlock } from '../../../ui/kit/form/ContentBlock'
import './ArticleMetadata.css'
import { EntryMetadataWrapper } from './EntryMetadataWrapper'
import { listArticleReasons } from './reasons'

interface ArticleMetadataProps {
  /** Where the article was opened from. */
  contextStream?: string
  entry: JSONEntry
  showTranslation: boolean
}

/** Why an article is here, its source, authors and date, below its title. */
export function ArticleMetadata({ contextStream, entry, showTranslation }: ArticleMetadataProps) {
  // The publisher's own header has a line of its own.
  if (entry.metadata.hasCustomHeader || isProductAnnouncementUrl(entry.feedId)) return null
  const isRTL = entry.isTitleRTL({ showTranslation })
  return (
    <ContentBlock className={isRTL ? 'ArticleMetadata--rtl' : undefined}>
      <EntryMetadataWrapper
        contextStream={contextStream}
        entry={entry}
        layout="fullArticle"
        reasons={listArticleReasons(entry)}
      />
    </ContentBlock>
  )
}
