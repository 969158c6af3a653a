/*
 * Shows ImageInput empty, with a picture and an error, and loading. The change handlers do
 * nothing, so a chosen file alters none of the props given here.
 */
import { ImageInput } from '../../../src/ui/kit/form/ImageInput'
import { Samples } from '../Samples'

/**
 * The SVG has to be encoded because a raw # would start the fragment of the URL and cut the
 * picture off at its first colour; encoded, it becomes %23.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 9"><path fill="#4f8d8c" d="M0 0h16v9H0z"/><circle cx="12" cy="3" r="1.5" fill="#ee8a61"/></svg>',
)}`

export default function ImageInputs() {
  return (
    <>
      <Samples label="empty, with a hint">
        <ImageInput width="358px" onFileChange={() => {}} hint="PNG, JPEG or GIF" />
      </Samples>
      <Samples label="with a picture and an error">
        <ImageInput
          width="358px"
          imageUrl={picture}
          onFileChange={() => {}}
          error="The picture is too large"
        />
      </Samples>
      <Samples label="loading">
        <ImageInput width="358px" height="80px" onFileChange={() => {}} isLoading />
      </Samples>
    </>
  )
}
