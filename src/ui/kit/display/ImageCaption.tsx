/*
 * Places a caption after a picture or video and ties the two together for screen readers through a
 * generated id.
 */
import { type AriaAttributes, cloneElement, type ReactElement, type ReactNode, useId } from 'react'
import { classNames } from '../base/class-names'
import { Text } from '../base/Text'
import styles from './ImageCaption.module.css'

interface ImageCaptionProps {
  caption?: ReactNode
  /** The picture or the video. */
  children: ReactElement<AriaAttributes>
  className?: string
  flex?: boolean
}

/**
 * The media is cloned to receive aria-describedby, which replaces one it already had. It has to be
 * a single element, and a component has to pass the attribute on to its DOM node. Without a
 * caption it stays untouched.
 */
export function ImageCaption({ caption, children: media, className, flex = false }: ImageCaptionProps) {
  const captionId = useId()
  return (
    <div className={classNames(styles.block, flex && styles.flex, className)}>
      {caption ? cloneElement(media, { 'aria-describedby': captionId }) : media}
      {caption && (
        <Text
          id={captionId}
          tagName="div"
          size="04"
          align="left"
          className={classNames(styles.caption, 'rarozare-image-caption')}
        >
          {caption}
        </Text>
      )}
    </div>
  )
}
