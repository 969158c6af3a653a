/*
 * Shows thumbnails, videos and a PDF preview, all from fixed pictures and files and without state.
 * The four thumbnails go through what can stand in the frame: a picture, one that fails to load,
 * and none at all, first with only an alt text for the letter and then with a glyph passed as
 * placeholderIcon. Both videos use the same film, so only the caption and allowEnlarge set them
 * apart.
 */
import { Feed, Icon } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Grid } from '../../../../src/ui/kit/display/Grid'
import { PdfInlinePreview } from '../../../../src/ui/kit/media/PdfInlinePreview'
import { Thumbnail } from '../../../../src/ui/kit/media/Thumbnail'
import { VideoEmbed } from '../../../../src/ui/kit/media/VideoEmbed'
import { articlePicture, film, missingPicture, report } from '../../pictures'
import { Samples } from '../../Samples'

export default function Media() {
  return (
    <>
      <Samples name="Thumbnail" note="with a picture, a broken one, without: a letter, a glyph" layout="rows">
        <Grid columns={{ xs: '4' }} gap={{ xs: 's' }}>
          <Thumbnail url={articlePicture} alt="Lantern Street" />
          <Thumbnail url={missingPicture} alt="tidewright" />
          <Thumbnail alt="منى" />
          <Thumbnail alt="A source" placeholderIcon={<Icon glyph={Feed} color="accent" />} />
        </Grid>
      </Samples>
      <Samples name="VideoEmbed" note="plays in its place; enlarged by a tap" layout="rows">
        <VideoEmbed url={film} caption="The island ferry. Film: Ines Alder" />
        <VideoEmbed url={film} allowEnlarge />
      </Samples>
      <Samples name="PdfInlinePreview" note="and PdfViewer, as most phones show it" layout="rows">
        <PdfInlinePreview
          href={report}
          title="Annual report"
          buttons={<Button importance="tertiary">Rename File</Button>}
        />
      </Samples>
    </>
  )
}
