import { CurationLabel } from '../../../model/ai/curation-label'
import { Add, Dataset, Help, Icon, Indeterminate } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { classNames } from '../../../ui/kit/base/class-names'
import { Flex } from '../../../ui/kit/base/Flex'
import { LoadingIcon } from '../../../ui/kit/base/LoadingIcon'
import { MatchingTextLabel } from '../../../ui/kit/display/Highlighter'
import type { BaseMenuItemProps } from '../../../ui/kit/menu/BaseMenuItem'
import { ListboxItem } from '../../../ui/kit/menu/ListboxItem'
import './AddRemoveMenuItem.css'

/** The props that a list passes to its rows. */
export type RowProps = Pick<BaseMenuItemProps, 'active' | 'className' | 'id' | 'role'>

const glyphs = { positive: Add, review: Help, negative: Indeterminate }

interface AddRemoveMenuItemProps extends RowProps {
  /** The label that people have given to the article for this topic. */
  curationLabel?: CurationLabel
  /** The topic has no dataset yet: a choice creates one. */
  createDataset?: boolean
  /** The typed text, to highlight in the label. */
  highlightedText?: string
  label: string
  loading: boolean
  /** A click beside the buttons labels the article as positive. */
  onClick: (label: CurationLabel) => void
  predictedCurationLabel?: CurationLabel
}

/** Tells the AI whether an article is about a topic. */
export function AddRemoveMenuItem({
  createDataset = false,
  curationLabel = CurationLabel.unlabeled,
  highlightedText,
  label,
  loading,
  onClick,
  predictedCurationLabel,
  ...row
}: AddRemoveMenuItemProps) {
  return (
    <ListboxItem {...row} onClick={() => onClick(CurationLabel.positive)}>
      {loading ? (
        <LoadingIcon />
      ) : (
        <Icon
          glyph={createDataset ? Dataset : Add}
          color={curationLabel === CurationLabel.unlabeled ? 'tertiary' : 'accent'}
        />
      )}
      <MatchingTextLabel className="AddRemoveMenuItem__topic" label={label} matchingText={highlightedText} />
      <TopicCurationButtonGroup
        hideReview
        curationLabel={curationLabel}
        onCurationChanged={onClick}
        predictedCurationLabel={predictedCurationLabel}
      />
    </ListboxItem>
  )
}

interface TopicCurationButtonGroupProps {
  curationLabel?: CurationLabel
  /** Hides the button for doubtful examples, where nobody reviews them later. */
  hideReview?: boolean
  onCurationChanged: (label: CurationLabel) => void
  predictedCurationLabel?: CurationLabel
}

export function TopicCurationButtonGroup({
  curationLabel,
  hideReview = false,
  onCurationChanged,
  predictedCurationLabel,
}: TopicCurationButtonGroupProps) {
  const types = (['positive', 'review', 'negative'] as const).filter(
    (type) => !hideReview || type !== 'review',
  )
  return (
    <Flex gap="xs">
      {types.map((type) => (
        <TopicCurationButton
          key={type}
          type={type}
          isPrediction={predictedCurationLabel === CurationLabel[type]}
          isSelected={curationLabel === CurationLabel[type]}
          onClick={onCurationChanged}
        />
      ))}
    </Flex>
  )
}

interface TopicCurationButtonProps {
  isPrediction: boolean
  isSelected: boolean
  onClick: (label: CurationLabel) => void
  type: keyof typeof glyphs
}

function TopicCurationButton({ isPrediction, isSelected, onClick, type }: TopicCurationButtonProps) {
  return (
    <Button
      importance="tertiary"
      size="small"
      title={`Mark as ${type}`}
      aria-label={`Mark as ${type}`}
      aria-pressed={isSelected}
      className={classNames(
        `TopicCurationButton--${type}`,
        isSelected && `TopicCurationButton--${type}--selected`,
        isPrediction && !isSelected && `TopicCurationButton--${type}--prediction`,
      )}
      iconStart={<Icon glyph={glyphs[type]} tiny />}
      onClick={(event) => {
        event.stopPropagation()
        onClick(CurationLabel[type])
      }}
      // Otherwise the list would also choose its highlighted row.
      onKeyDown={(event) => {
        if (event.key === 'Enter') event.stopPropagation()
      }}
    />
  )
}
