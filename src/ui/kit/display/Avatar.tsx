/*
 * Shows a picture with a person glyph as its fallback icon. `size` chooses a class, and the
 * smallest size, 20, also makes the picture compact.
 */
import { Icon, Person } from '../../icons'
import { classNames } from '../base/class-names'
import styles from './Avatar.module.css'
import { Picture, type PictureProps } from './Picture'

interface AvatarProps extends Pick<PictureProps, 'alt' | 'borderRadius' | 'className' | 'title' | 'url'> {
  iconSize?: number
  size?: 20 | 32 | 40 | 120
}

/**
 * `iconSize` does not follow `size`: an avatar of 120 still has a glyph of 16 unless the caller
 * sets it.
 */
export function Avatar({ className, iconSize = 16, size = 40, ...props }: AvatarProps) {
  return (
    <Picture
      {...props}
      compact={size === 20}
      className={classNames(styles[`size--${size}`], className)}
      fallbackIcon={<Icon glyph={Person} color="secondary" width={iconSize} height={iconSize} fromUI />}
    />
  )
}
