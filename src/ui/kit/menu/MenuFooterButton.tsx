import type { MouseEventHandler, ReactNode } from 'react'
import { MockButton } from '../base/MockButton'
import styles from './MenuFooterButton.module.css'

interface MenuFooterButtonProps {
  children?: ReactNode
  onClick: MouseEventHandler<HTMLElement>
}

/** Stands below the rows of a menu and goes on from there. */
export function MenuFooterButton(props: MenuFooterButtonProps) {
  return <MockButton {...props} importance="tertiary" className={styles.button} />
}
