/*
 * Shows statistics in a drawer as a grid of columns, with the value above its label in each.
 */
import { H4 } from '../../../ui/kit/base/Heading'
import { Drawer } from '../../../ui/mobile/drawer/Drawer'
import './StatsDrawer.css'

/**
 * The label also makes the React key of its column, so two stats of one drawer must not share a
 * label.
 */
export interface Stat {
  label: string
  value: string | number
}

interface StatsDrawerProps {
  data?: Stat[]
  onClose: () => void
}

export function StatsDrawer({ data = [], onClose }: StatsDrawerProps) {
  return (
    <Drawer aria-label="Your progress" onClose={onClose}>
      <div className="Drawer__grid">
        {data.map(({ label, value }) => (
          <div key={`column-${label}`} className="Drawer__column">
            <div className="Drawer__value">{value}</div>
            <H4 tagName="h2" margin="none" className="Drawer__label">
              {label}
            </H4>
          </div>
        ))}
      </div>
    </Drawer>
  )
}
