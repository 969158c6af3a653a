import type { JSONEntry } from '../../../model/entry/entry'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import { ContentBlock } from '../../../ui/kit/form/ContentBlock'
import './ArticleMetadata.css'
import { EntryMetadataWrapper } from './EntryMetadataWrapper'
import { listArticleReasons } from './reasons'

interface ArticleMetadataProps {
  /** The stream from which the article was opened. */
  contextStream?: string
  entry: JSONEntry
  showTranslation: boolean
}

/** The line below the title of an open article: the reasons for showing it, its source, authors and date. */
export function ArticleMetadata({ contextStream, entry, showTranslation }: ArticleMetadataProps) {
  // These articles bring a header of their own, with the same data.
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
