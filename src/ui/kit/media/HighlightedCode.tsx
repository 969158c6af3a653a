import { useEffect, useState } from 'react'
import { classNames } from '../base/class-names'
import { ThemeScope } from '../base/ThemeScope'
import styles from './HighlightedCode.module.css'

interface HighlightedCodeProps {
  code: string
  language: string
  theme?: 'dark' | 'light'
}

/** Code in colours. They come with the first code shown; until then, and in an unknown language, it is plain. */
export function HighlightedCode({ code, language, theme = 'dark' }: HighlightedCodeProps) {
  const [coloured, setColoured] = useState<{ code: string; markup?: string }>()

  useEffect(() => {
    let isOvertaken = false
    void import('./colour-code').then(({ colourCode }) => {
      if (!isOvertaken) setColoured({ code, markup: colourCode(code, language) })
    })
    return () => {
      isOvertaken = true
    }
  }, [code, language])

  const className = classNames(styles.code, language)
  return (
    <ThemeScope tagName="pre" theme={theme} className={styles.block}>
      {coloured?.markup && coloured.code === code ? (
        // biome-ignore lint/security/noDangerouslySetInnerHtml: the text in it is escaped
        <code className={className} dangerouslySetInnerHTML={{ __html: coloured.markup }} />
      ) : (
        <code className={className}>{code}</code>
      )}
    </ThemeScope>
  )
}
