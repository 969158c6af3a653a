/*
 * Shows SectionHeader with all of its slots filled and with a heading alone, then two buttons in a
 * Flex. The header buttons are module-level elements without click handlers, so pressing them
 * changes nothing here.
 */
import { Add, Icon, Options } from '../../../src/ui/icons'
import { Button } from '../../../src/ui/kit/base/Button'
import { Flex } from '../../../src/ui/kit/base/Flex'
import { SectionTitle } from '../../../src/ui/kit/base/Heading'
import { SectionHeader } from '../../../src/ui/kit/base/SectionHeader'
import { Samples } from '../Samples'

const add = (
  <Button size="small" importance="secondary" iconStart={<Icon glyph={Add} />}>
    Add
  </Button>
)
/**
 * This button has an icon and no text, so `aria-label` is what gives it a name for screen readers.
 */
const more = (
  <Button size="small" importance="tertiary" iconStart={<Icon glyph={Options} />} aria-label="More options" />
)

/**
 * Flex gets a direction for the phone alone; the row on wider screens is left to its own default.
 */
export default function Layout() {
  return (
    <>
      <SectionHeader
        heading={<SectionTitle tagName="h3">Sources</SectionTitle>}
        sub="What you follow in this folder"
        tooltip="A source can be in several folders."
        actions={add}
        moreAction={more}
      />
      <SectionHeader large heading={<SectionTitle tagName="h3">Large, on its own</SectionTitle>} />
      <Samples label="a row, a column on the phone">
        <Flex direction={{ phone: 'column' }} gap="s" align="stretch" fullWidth>
          <Button importance="secondary">Cancel</Button>
          <Button>Create</Button>
        </Flex>
      </Samples>
    </>
  )
}
