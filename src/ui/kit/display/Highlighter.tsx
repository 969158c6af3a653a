import { createElement, type ReactNode } from 'react'
import { findWords, type WordOptions } from './find-words'
import styles from './Highlighter.module.css'

export interface HighlighterProps extends WordOptions {
  text?: string
  words?: string | string[]
  /** Of each marked piece. */
  wordClassName?: string
  /** `bdi` for names and addresses, which say nothing about the direction of the text around them. */
  wordTagName?: 'bdi' | 'span'
  firstOccurrence?: boolean
  /** `fragment` puts nothing around the pieces. */
  wrapper?: 'div' | 'span' | 'fragment'
  className?: string
}

/** Marks words in a text. */
export function Highlighter({
  text = '',
  words = [],
  wordClassName,
  wordTagName: Word = 'span',
  firstOccurrence = false,
  wrapper = 'div',
  className,
  ...options
}: HighlighterProps) {
  const places = text ? findWords(text, typeof words === 'string' ? [words] : words, options) : []
  const pieces: ReactNode[] = []
  let end = 0
  for (const [start, wordEnd] of firstOccurrence ? places.slice(0, 1) : places) {
    pieces.push(
      text.slice(end, start),
      <Word key={start} className={wordClassName}>
        {text.slice(start, wordEnd)}
      </Word>,
    )
    end = wordEnd
  }
  pieces.push(text.slice(end))
  return wrapper === 'fragment' ? pieces : createElement(wrapper, { className }, ...pieces)
}

interface MatchingTextLabelProps {
  className?: string
  label: string
  /** What was typed to find the label. */
  matchingText?: string
}

export function MatchingTextLabel({ className, label, matchingText }: MatchingTextLabelProps) {
  return (
    <Highlighter
      className={className}
      firstOccurrence
      // As the search that has found the label by this text.
      ignoreAccents
      text={label}
      wordClassName={styles.matchingText}
      words={matchingText || []}
      wrapper="span"
    />
  )
}
