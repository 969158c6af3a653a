import { classNames } from '../../kit/base/class-names'
import { Text } from '../../kit/base/Text'
import { ProgressBar } from '../../kit/display/ProgressBar'
import './FeedStat.css'

interface FeedStatProps {
  /** Draws the value, then in per cent, as a bar. */
  bar?: boolean
  className?: string
  label: string
  value: number | string
}

/** A number that tells about a source, over its name. */
export function FeedStat({ bar = false, className, label, value }: FeedStatProps) {
  return (
    <div className={classNames('FeedStat', className)} title={bar ? `${value}%` : undefined}>
      {bar ? (
        <ProgressBar value={Number(value)} className="FeedStat__percentage-bar" />
      ) : (
        <Text tagName="div" size="02" className="FeedStat__value">
          {value}
        </Text>
      )}
      <Text tagName="div" size="04" color="tertiary" className="FeedStat__label">
        {label}
      </Text>
    </div>
  )
}
