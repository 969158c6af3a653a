import { type ComponentProps, useState } from 'react'
import { classNames } from '../base/class-names'
import styles from './Illustration.module.css'

interface IllustrationProps extends Omit<ComponentProps<'img'>, 'onError'> {
  alt: string
  size?: 'stretch' | 'full'
  src: string
}

/** A picture that says nothing new: when it does not load, nothing stands in its place. */
export function Illustration({ alt, className, size, src, ...attributes }: IllustrationProps) {
  const [brokenSrc, setBrokenSrc] = useState<string>()
  if (src === brokenSrc) return null
  return (
    <img
      {...attributes}
      src={src}
      alt={alt}
      className={classNames(size && styles[`size--${size}`], className)}
      onError={() => setBrokenSrc(src)}
    />
  )
}
