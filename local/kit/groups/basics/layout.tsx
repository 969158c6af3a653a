/*
 * Shows the parts that arrange others: a section header with different slots filled, a flex row
 * and a grid. The header samples share one title and one button, and plain numbered boxes fill the
 * row and the grid so that their order can be followed.
 */
import { Add, Icon, Options } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Flex } from '../../../../src/ui/kit/base/Flex'
import { SectionTitle } from '../../../../src/ui/kit/base/Heading'
import { SectionHeader } from '../../../../src/ui/kit/base/SectionHeader'
import { Grid } from '../../../../src/ui/kit/display/Grid'
import { SearchInput } from '../../../../src/ui/kit/form/SearchInput'
import { Samples } from '../../Samples'

/**
 * An element is only a description, so this one can stand in all three headers, and each place
 * gets its own instance.
 */
const title = <SectionTitle tagName="h3">Sources</SectionTitle>
/**
 * Used twice, once as the action of a header and once in its filters slot.
 */
const add = (
  <Button size="small" importance="secondary" iconStart={<Icon glyph={Add} />}>
    Add
  </Button>
)
/**
 * It has a glyph and no text, so the aria-label is what gives it a name.
 */
const more = (
  <Button size="small" importance="tertiary" iconStart={<Icon glyph={Options} />} aria-label="More options" />
)

/**
 * Six boxes fill the grid evenly at both widths: three rows of two columns, or two rows of three.
 */
export default function Layout() {
  return (
    <>
      <Samples name="SectionHeader" note="with actions; large; with filters" layout="rows">
        <SectionHeader
          heading={title}
          sub="What you follow in this folder"
          tooltip="A source can be in several folders."
          actions={add}
          moreAction={more}
        />
        <SectionHeader large heading={title} />
        <SectionHeader
          heading={title}
          search={<SearchInput size="small" type="search" placeholder="Search" aria-label="Search sources" />}
          filters={add}
        />
      </Samples>
      <Samples name="Flex" note="a row, below 544 px a column" layout="rows">
        <Flex direction={{ phone: 'column' }} gap="s" align="stretch">
          <Box>1</Box>
          <Box>2</Box>
          <Box>3</Box>
        </Flex>
      </Samples>
      <Samples name="Grid" note="two columns, from 544 px on three" layout="rows">
        <Grid columns={{ xs: '2', sm: '3' }} gap={{ xs: 's' }}>
          {[1, 2, 3, 4, 5, 6].map((number) => (
            <Box key={number}>{number}</Box>
          ))}
        </Grid>
      </Samples>
    </>
  )
}

/**
 * Accepts numbers as well as strings because the grid passes its counter straight in.
 */
function Box({ children }: { children: string | number }) {
  return <div className="LayoutBox">{children}</div>
}
