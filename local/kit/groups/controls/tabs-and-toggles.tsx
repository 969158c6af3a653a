/*
 * Shows tab lists, toggle groups and single toggle buttons. Three independent states drive them:
 * the active tab, shared by both tab lists; one period for each Periods group; and a set of chosen
 * names, shared by the group of several topics and by the single buttons that can be pressed. The
 * remaining buttons are fixed in one state.
 */
import { type ComponentProps, useState } from 'react'
import { Favorite, Folder, Icon, Team } from '../../../../src/ui/icons'
import { TabList } from '../../../../src/ui/kit/form/TabList'
import { ToggleButton } from '../../../../src/ui/kit/form/ToggleButton'
import { ToggleGroup } from '../../../../src/ui/kit/form/ToggleGroup'
import { Posed } from '../../Posed'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * The large TabList takes only the first three entries. Choosing "saved" or "all" in the full list
 * therefore leaves the large one with an active id that none of its items has, so keep the
 * starting tab among the first three.
 */
const tabs = [
  { id: 'team', label: 'Team', iconComponent: Team },
  { id: 'me', label: 'Me', badge: '12' },
  { id: 'explore', label: 'Explore', badge: 'New', tooltipContent: 'Sources that others read' },
  { id: 'saved', label: 'مدن تستيقظ على رائحة الخبز' },
  { id: 'all', label: longName },
]
const star = <Icon glyph={Favorite} />

/**
 * Each use keeps its own period, so the three groups on the page change separately. The props are
 * limited to the looks of the group; value and handler stay in here.
 */
function Periods(props: Pick<ComponentProps<typeof ToggleGroup>, 'fullWidth' | 'muted' | 'segmented'>) {
  // Lower case, since the buttons use label.toLowerCase() as value: "Week" becomes "week" and
  // matches.
  const [period, setPeriod] = useState('week')
  return (
    <ToggleGroup aria-label="Period" {...props} selectedValue={period} onChange={setPeriod}>
      {['Day', 'Week', 'Month'].map((label) => (
        <ToggleButton key={label} value={label.toLowerCase()} size="medium">
          {label}
        </ToggleButton>
      ))}
    </ToggleGroup>
  )
}

export default function TabsAndToggles() {
  const [tab, setTab] = useState('me')
  // Holds names from three places: the topics of the group, "selected" for the single button, and
  // the sizes of the last row. They must differ from one another, or two buttons would switch
  // together.
  const [topics, setTopics] = useState(new Set(['climate', 'selected']))
  function toggleTopic(topic: string) {
    // Filtering first gives the set without the topic, which is the result for a chosen one and
    // the base for a new one. From climate and selected, toggling "climate" leaves selected;
    // toggling "trams" gives climate, selected, trams.
    const others = [...topics].filter((other) => other !== topic)
    // Builds a new Set because React compares state by identity; changing the old one in place
    // would not render again.
    setTopics(new Set(topics.has(topic) ? others : [...others, topic]))
  }
  return (
    <>
      <Samples name="TabList" note="medium, more than there is room for; large" layout="rows">
        <TabList items={tabs} active={tab} onChange={setTab} />
        <TabList items={tabs.slice(0, 3)} active={tab} onChange={setTab} size="large" />
      </Samples>
      <Samples name="ToggleGroup" note="one of them: apart, joined, muted" layout="rows">
        <Periods />
        <Periods segmented />
        <Periods muted segmented fullWidth />
      </Samples>
      <Samples name="ToggleGroup" note="several of them">
        <ToggleGroup aria-label="Topics" multiSelect selectedValue={topics} onChange={toggleTopic}>
          {['climate', 'trams', 'bread'].map((topic) => (
            <ToggleButton key={topic} value={topic} size="medium" icon={star}>
              {topic}
            </ToggleButton>
          ))}
        </ToggleGroup>
      </Samples>
      <Samples name="ToggleButton" note="by state">
        <ToggleButton size="medium">at rest</ToggleButton>
        <ToggleButton
          size="medium"
          selected={topics.has('selected')}
          onChange={() => toggleTopic('selected')}
        >
          selected
        </ToggleButton>
        <Posed as="hovered">
          <ToggleButton size="medium">hovered</ToggleButton>
        </Posed>
        <Posed as="focused">
          <ToggleButton size="medium">focused</ToggleButton>
        </Posed>
        <ToggleButton size="medium" icon={star} disabled>
          disabled
        </ToggleButton>
        <ToggleButton size="medium" icon={star} loading>
          loading
        </ToggleButton>
      </Samples>
      <Samples name="ToggleButton" note="by size">
        {(['small', 'medium', 'large'] as const).map((size) => (
          <ToggleButton
            key={size}
            size={size}
            icon={<Icon glyph={Folder} />}
            selected={topics.has(size)}
            onChange={() => toggleTopic(size)}
          >
            {size}
          </ToggleButton>
        ))}
      </Samples>
    </>
  )
}
