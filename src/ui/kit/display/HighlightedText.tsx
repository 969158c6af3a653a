import { classNames } from '../base/class-names'
import styles from './HighlightedText.module.css'
import { Highlighter, type HighlighterProps } from './Highlighter'

/** A text in which words stand out. */
export function HighlightedText({ wordClassName, ...props }: HighlighterProps) {
  return <Highlighter {...props} wordClassName={classNames(styles.word, wordClassName)} />
}
