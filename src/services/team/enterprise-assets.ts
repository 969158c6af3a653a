import { postForList, postForRecord } from '../../core/base/http'
import { Observable } from '../../core/base/observable'
import { buildQueryString } from '../../model/address/query-string'
import { needed, readAnything, readKey, readRecordOf, readTableOf, readText } from '../../model/field-readers'

/** Where a file goes, outside of the cloud's own API. */
interface UploadSlot {
  id: string
  uploadUrl: string
  headers?: Record<string, string>
}

const readUploadSlot = readRecordOf<UploadSlot>({
  id: needed(readKey),
  uploadUrl: needed(readText),
  headers: readTableOf(readKey),
})

const ASSETS = '!{cloud}/v3/enterprise/assets'

/** Files uploaded to the team. */
export class EnterpriseAssets extends Observable {
  askUploadAsset(file: File, parameters: Parameters<typeof buildQueryString>[0] = {}): Promise<unknown> {
    const form = new FormData()
    form.set('file', file)
    return postForRecord(`${ASSETS}?${buildQueryString(parameters)}`, readAnything, form, { once: true })
  }

  /** PDF files, for the AI to read. Nothing is read unless all of them have arrived. */
  async askUploadAssetsForExtraction(
    files: File[],
    { scanPii = false }: { scanPii?: boolean } = {},
  ): Promise<unknown[]> {
    const descriptions = files.map(({ name, size }) => ({ contentType: 'application/pdf', name, size }))
    const slots = await postForList(
      `${ASSETS}/upload-url`,
      // Each file has the slot in the same place, so none may be left out.
      (value) => readUploadSlot(value) ?? null,
      descriptions,
    )
    await Promise.all(
      files.map(async (file, index) => {
        const slot = slots[index]
        if (!slot) throw new Error('There is no place for one of the files')
        await corvane.service('net').PUT(slot.uploadUrl, file, slot.headers)
      }),
    )
    const uploaded = descriptions.map((description, index) => ({ ...description, id: slots[index]?.id }))
    return postForList(`${ASSETS}/extract${scanPii ? '?scanPii=true' : ''}`, readAnything, uploaded, {
      once: true,
    })
  }
}
