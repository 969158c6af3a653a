/*
 * Shows pictures, avatars, date labels and a captioned image, including the cases where the
 * picture is broken or not given. It holds no state: sizes and dates are worked out once, when the
 * module loads, and the renders read them from there.
 */
import { Folder, Icon } from '../../../../src/ui/icons'
import { Avatar } from '../../../../src/ui/kit/display/Avatar'
import { DateLabel } from '../../../../src/ui/kit/display/DateLabel'
import { ImageCaption } from '../../../../src/ui/kit/display/ImageCaption'
import { Picture } from '../../../../src/ui/kit/display/Picture'
import { articlePicture, missingPicture, person, sourceSign } from '../../pictures'
import { Samples } from '../../Samples'

/**
 * Used for both rows of avatars. Without a picture the icon gets half the size: 20, 32, 40 and 120
 * give icons of 10, 16, 20 and 60.
 */
const sizes = [20, 32, 40, 120] as const
/**
 * Months count from zero, so 10 is November; the time, 7:40, is that of the reader's own time
 * zone.
 */
const published = new Date(2025, 10, 12, 7, 40)
/**
 * 3,700,000 ms are 61 minutes and 40 seconds, a little over the hour, so the label does not sit
 * right on the border between minutes and hours. The moment is fixed at load and grows older while
 * the page stays open.
 */
const anHourAgo = new Date(Date.now() - 3_700_000)

export default function Pictures() {
  return (
    <>
      <Samples name="Picture" note="with small corners, round, compact, without a line">
        <Picture url={sourceSign} alt="Tidewright" borderRadius="small" />
        <Picture url={sourceSign} alt="Tidewright" />
        <Picture url={sourceSign} alt="Tidewright" compact />
        <Picture url={sourceSign} alt="Tidewright" borderRadius="small" borderless />
      </Samples>
      <Samples name="Picture" note="broken; without one: a letter, a text, a glyph, no ground, nothing">
        <Picture url={missingPicture} alt="Tidewright" borderRadius="small" />
        <Picture alt="منى" />
        <Picture alt="Good ideas" text="Gi" />
        <Picture alt="Cities" fallbackIcon={<Icon glyph={Folder} color="secondary" tiny />} />
        <Picture alt="Lantern Street" hidePlaceholderBackground borderless />
        <Picture />
      </Samples>
      <Samples name="Avatar" note="20, 32, 40 and 120 px">
        {sizes.map((size) => (
          <Avatar key={size} url={person} size={size} alt="Ada Fenwright" />
        ))}
      </Samples>
      <Samples name="Avatar" note="without a picture">
        {sizes.map((size) => (
          <Avatar key={size} size={size} alt="Ada Fenwright" iconSize={size / 2} />
        ))}
      </Samples>
      <Samples name="DateLabel" note="short, long, in full">
        <DateLabel date={anHourAgo} />
        <DateLabel date={anHourAgo} longLabels includeAgo />
        <DateLabel date={published} fullDate lastModifiedDate={published} />
      </Samples>
      <Samples name="ImageCaption" note="keeps room around it" layout="rows">
        <ImageCaption caption="The last tram waits for the bakers. Photo: Ines Alder">
          <img src={articlePicture} alt="Houses by night" className="CaptionedSample" />
        </ImageCaption>
      </Samples>
    </>
  )
}
