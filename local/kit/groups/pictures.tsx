/*
 * Renders pictures, avatars, dates and a captioned image side by side, to compare their variants.
 * Nothing here holds state: fixed values from the top of the module flow straight into the
 * components. Half of the pictures have a usable address on purpose, the others show what stands
 * in for one.
 */
import { Folder, Icon } from '../../../src/ui/icons'
import { Avatar } from '../../../src/ui/kit/display/Avatar'
import { DateLabel } from '../../../src/ui/kit/display/DateLabel'
import { ImageCaption } from '../../../src/ui/kit/display/ImageCaption'
import { Picture } from '../../../src/ui/kit/display/Picture'
import { Samples } from '../Samples'

const picture = '/images/illustrations/all-done-day.svg'
/**
 * Months count from zero, so 10 is November: 12 November 2025, 7:40 in the local time zone.
 */
const published = new Date(2025, 10, 12, 7, 40)
/**
 * 3,700,000 ms are 61 minutes and 40 seconds, just over the hour. It is reckoned once, when the
 * module loads, so the date ages while the page stays open.
 */
const anHourAgo = new Date(Date.now() - 3_700_000)

/**
 * The icon of an avatar without a picture is asked for at half its size: 10 for 20, 60 for 120.
 */
export default function Pictures() {
  return (
    <>
      <Samples label="pictures: round, small corners, compact, no line">
        <Picture url={picture} alt="A cat" />
        <Picture url={picture} alt="A cat" borderRadius="small" />
        <Picture url={picture} alt="A cat" compact />
        <Picture url={picture} alt="A cat" borderless />
      </Samples>
      <Samples label="without one: broken, letter, text, glyph, no background, nothing">
        <Picture url="/missing.png" alt="Tidewright" borderRadius="small" />
        <Picture alt="منى" />
        <Picture alt="Good ideas" text="Gi" />
        <Picture alt="Cities" fallbackIcon={<Icon glyph={Folder} color="secondary" tiny />} />
        <Picture alt="Lantern Street" hidePlaceholderBackground borderless />
        <Picture />
      </Samples>
      <Samples label="avatars">
        {([20, 32, 40, 120] as const).map((size) => (
          <Avatar key={size} size={size} alt="Ada Fenwright" iconSize={size / 2} />
        ))}
        <Avatar url={picture} size={32} alt="Ada Fenwright" title="Ada Fenwright" />
      </Samples>
      <Samples label="dates">
        <DateLabel date={anHourAgo} />
        <DateLabel date={anHourAgo} longLabels includeAgo />
        <DateLabel date={published} fullDate lastModifiedDate={published} />
      </Samples>
      <ImageCaption caption="The last tram waits for the bakers. Photo: Ines Alder">
        <img src={picture} alt="A cat asleep on three books" />
      </ImageCaption>
    </>
  )
}
