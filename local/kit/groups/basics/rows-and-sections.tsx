/*
 * Shows a row that hides what doesn't fit, a section with space above it and a sideways scroller.
 * The row gets data and a render function instead of finished children, and is tried with a full
 * list, with a name that is too long in front, and with two entries.
 */
import { Button } from '../../../../src/ui/kit/base/Button'
import { Text } from '../../../../src/ui/kit/base/Text'
import { Section } from '../../../../src/ui/kit/layout/Section'
import { ShowMoreRow } from '../../../../src/ui/kit/layout/ShowMoreRow'
import { SideScroller } from '../../../../src/ui/kit/layout/SideScroller'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

const topics = [
  'Cities',
  'Public transport',
  'Oceans',
  'Gardens',
  'Weather',
  'Astronomy',
  'Mathematics',
  'Materials',
]

/**
 * The topic serves as the key too, so the names in one row have to differ.
 */
const renderTopic = (topic: string) => (
  <Button key={topic} importance="secondary" size="small" ellipsis>
    {topic}
  </Button>
)

/**
 * The short row takes slice(0, 2), which is 'Cities' and 'Public transport'. The text in the
 * scroller is fixed at 600 px, so it has something to scroll wherever the sample is narrower than
 * that.
 */
export default function RowsAndSections() {
  return (
    <>
      <Samples name="ShowMoreRow" note="as many as fit; the first one too long; all" layout="rows">
        <ShowMoreRow gap="s" childRenderArgs={topics} childRenderer={renderTopic} />
        <ShowMoreRow gap="s" childRenderArgs={[longName, ...topics]} childRenderer={renderTopic} />
        <ShowMoreRow gap="s" childRenderArgs={topics.slice(0, 2)} childRenderer={renderTopic} />
      </Samples>
      <Samples name="Section" note="700" layout="rows">
        <div className="LayoutBox">Above</div>
        <Section marginTop={700} className="LayoutBox">
          A section
        </Section>
      </Samples>
      <Samples name="SideScroller" layout="rows">
        <SideScroller>
          <Text size="02" style={{ width: 600 }}>
            {longName}
          </Text>
        </SideScroller>
      </Samples>
    </>
  )
}
