/*
 * Shows the image input empty, with a picture and an error, and while loading. Nothing is stored:
 * onFileChange does nothing, so a chosen file never comes back as imageUrl and the props of each
 * sample stay as written.
 */
import { ImageInput } from '../../../../src/ui/kit/form/ImageInput'
import { articlePicture } from '../../pictures'
import { Samples } from '../../Samples'

export default function ImageInputs() {
  return (
    <>
      <Samples name="ImageInput" note="empty, with a hint" layout="rows">
        <ImageInput onFileChange={() => {}} hint="PNG, JPEG or GIF" />
      </Samples>
      <Samples name="ImageInput" note="with a picture and an error" layout="rows">
        <ImageInput imageUrl={articlePicture} onFileChange={() => {}} error="The picture is too large" />
      </Samples>
      <Samples name="ImageInput" note="loading" layout="rows">
        <ImageInput height="80px" onFileChange={() => {}} isLoading />
      </Samples>
    </>
  )
}
