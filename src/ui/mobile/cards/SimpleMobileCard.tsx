import { cloneElement, type ReactElement } from 'react'
import type { IconProps } from '../../icons'
import { classNames } from '../../kit/base/class-names'
import { MockButton, type MockButtonProps } from '../../kit/base/MockButton'
import './SimpleMobileCard.css'

interface SimpleMobileCardProps extends Pick<MockButtonProps, 'className' | 'onClick'> {
  icon: ReactElement<Partial<IconProps>>
  label: string
}

/** A glyph and a few words that lead to a page. */
export function SimpleMobileCard({ className, icon, label, onClick }: SimpleMobileCardProps) {
  return (
    <MockButton importance="primary" className={classNames('SimpleMobileCard', className)} onClick={onClick}>
      {cloneElement(icon, { className: classNames(icon.props.className, 'SimpleMobileCard__icon') })}
      <span dir="auto" className="SimpleMobileCard__label">
        {label}
      </span>
    </MockButton>
  )
}
