import { type ReactNode, useId, useLayoutEffect, useRef, useState } from 'react'
import { Enlarge, Icon } from '../../icons'
import { Button } from '../base/Button'
import { classNames } from '../base/class-names'
import { ThemeScope } from '../base/ThemeScope'
import { AnimateModal } from '../overlay/AnimateModal'
import { Modal } from '../overlay/Modal'
import { ModalHeader } from '../overlay/ModalHeader'
import styles from './CodeBlock.module.css'
import { HighlightedCode } from './HighlightedCode'

interface CodeBlockProps {
  className?: string
  code: ReactNode
  modalTitle: ReactNode
}

/** Ten lines of code; a button shows the others in a modal. */
export function CodeBlock({ className, code, modalTitle }: CodeBlockProps) {
  const boxRef = useRef<HTMLDivElement>(null)
  const titleId = useId()
  const [isOverflowing, setIsOverflowing] = useState(false)
  const [isExpanded, setIsExpanded] = useState(false)

  // Set up after every render: other code may leave the element's size as it is, and the observer would not fire.
  useLayoutEffect(() => {
    const box = boxRef.current
    if (!box) return
    const measure = () => setIsOverflowing(box.scrollHeight > box.clientHeight + 1)
    measure()
    const observer = new ResizeObserver(measure)
    observer.observe(box)
    return () => observer.disconnect()
  })

  return (
    <div className={classNames(styles.block, className)}>
      <div ref={boxRef} tabIndex={isOverflowing ? 0 : undefined} className={styles.box}>
        {code}
      </div>
      {isOverflowing && (
        <Button
          importance="secondary"
          size="small"
          aria-label="Expand"
          className={styles.expand}
          iconStart={<Icon glyph={Enlarge} color="secondary" tiny />}
          onClick={() => setIsExpanded(true)}
        />
      )}
      <AnimateModal>
        {isExpanded && (
          <Modal aria-labelledby={titleId} onClose={() => setIsExpanded(false)}>
            <ModalHeader id={titleId} title={modalTitle} />
            {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys scroll what has the focus */}
            <div tabIndex={0} className={classNames(styles.box, styles.expanded)}>
              {code}
            </div>
          </Modal>
        )}
      </AnimateModal>
    </div>
  )
}

interface DarkCodeBlockProps extends CodeBlockProps {
  code: string
  language: string
}

/** Code in colours on a dark ground. */
export function DarkCodeBlock({ code, language, ...props }: DarkCodeBlockProps) {
  return (
    <ThemeScope theme="dark">
      <CodeBlock {...props} code={<HighlightedCode code={code} language={language} />} />
    </ThemeScope>
  )
}
