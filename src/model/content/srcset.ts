const candidatePattern = /([^\s,](?:\S*[^\s,])?)((?:\s+[^\s,]+)*)/g

/** The address of the largest picture in a `srcset`. Returns nothing when that address is relative. */
export function pickBestSrcsetUrl(srcset: string): string | undefined {
  let best = { url: '', score: 0 }
  for (const [, url = '', descriptors = ''] of srcset.matchAll(candidatePattern)) {
    const score = readDescriptor(descriptors, 'w') * readDescriptor(descriptors, 'x')
    if (score > best.score) best = { url, score }
  }
  return best.url.startsWith('http') ? best.url.replaceAll('&amp;', '&') : undefined
}

function readDescriptor(descriptors: string, unit: 'w' | 'x'): number {
  const descriptor = descriptors.split(/\s+/).find((text) => text.endsWith(unit))
  return Number.parseFloat(descriptor ?? '') || 1
}
