/*
 * Shows tab lists, toggle groups and single toggle buttons that really react to clicks. The two
 * tab lists share one chosen tab, while each group of periods keeps its own choice. The group of
 * topics and the three buttons of different sizes share one set of chosen values, changed only
 * through toggleTopic.
 */
import { type ComponentProps, useState } from 'react'
import { Favorite, Folder, Icon, Team } from '../../../src/ui/icons'
import { TabList } from '../../../src/ui/kit/form/TabList'
import { ToggleButton } from '../../../src/ui/kit/form/ToggleButton'
import { ToggleGroup } from '../../../src/ui/kit/form/ToggleGroup'
import { Samples } from '../Samples'
import { longName } from '../texts'

/**
 * The first three entries also fill the large list, which takes them by slice(0, 3); a new entry
 * before them changes both lists. While "saved" or "all" is chosen, the large list has no tab with
 * the active id.
 */
const tabs = [
  { id: 'team', label: 'Team', iconComponent: Team },
  { id: 'me', label: 'Me', badge: '12' },
  { id: 'explore', label: 'Explore', badge: 'New', tooltipContent: 'Sources that others read' },
  { id: 'saved', label: 'مدن تستيقظ على رائحة الخبز' },
  { id: 'all', label: longName },
]
const icon = <Icon glyph={Favorite} />

/**
 * The given props only change the look: the value and the handler come after the spread and stay
 * under the control of this component.
 */
function Periods(props: Pick<ComponentProps<typeof ToggleGroup>, 'fullWidth' | 'muted' | 'segmented'>) {
  // Must equal a lower-cased label, since the buttons take label.toLowerCase() as their value.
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
  const [topics, setTopics] = useState(new Set(['climate']))
  // Works for the group and for the buttons below it, whose sizes are kept in the same set as the
  // topics.
  function toggleTopic(topic: string) {
    // Leaves the topic out in either case, so it can't be doubled: with climate chosen, toggling
    // trams gives [climate], then the set climate and trams. Toggling climate instead leaves an
    // empty set.
    const others = [...topics].filter((other) => other !== topic)
    // A new set is needed, because React skips the update when it gets the same object again.
    setTopics(new Set(topics.has(topic) ? others : [...others, topic]))
  }
  return (
    <>
      <TabList items={tabs} active={tab} onChange={setTab} />
      <TabList items={tabs.slice(0, 3)} active={tab} onChange={setTab} size="large" marginTop />
      <br />
      <Samples label="one of them">
        <Periods />
        <Periods segmented />
        <Periods muted segmented fullWidth />
      </Samples>
      <Samples label="several">
        <ToggleGroup aria-label="Topics" multiSelect selectedValue={topics} onChange={toggleTopic}>
          <ToggleButton value="climate" size="medium" icon={icon}>
            climate
          </ToggleButton>
          <ToggleButton value="trams" size="medium" icon={icon}>
            trams
          </ToggleButton>
          <ToggleButton value="bread" size="medium" muted>
            bread
          </ToggleButton>
          <ToggleButton value="disabled" size="medium" icon={icon} disabled>
            disabled
          </ToggleButton>
          <ToggleButton value="loading" size="medium" icon={icon} loading>
            loading
          </ToggleButton>
        </ToggleGroup>
      </Samples>
      <Samples label="small, medium, large">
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
