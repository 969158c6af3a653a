import { Feed, Icon } from '../../../../src/ui/icons'
import { Grid } from '../../../../src/ui/kit/display/Grid'
import { Thumbnail } from '../../../../src/ui/kit/media/Thumbnail'
import { VideoEmbed } from '../../../../src/ui/kit/media/VideoEmbed'
import { articlePicture, missingPicture, video } from '../../pictures'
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
        <VideoEmbed url={video} caption="The last tram. Film: Ines Alder" />
        <VideoEmbed url={video} allowEnlarge />
      </Samples>
    </>
  )
}
