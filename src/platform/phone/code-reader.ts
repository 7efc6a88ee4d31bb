/** Reads the code in a picture; nothing where there is none. */
export type Read = (picture: HTMLVideoElement | ImageBitmap) => Promise<string | undefined>

interface Detector {
  detect(picture: HTMLVideoElement | ImageBitmap): Promise<{ rawValue: string }[]>
}
declare global {
  /** Not every browser has it, and some have it for no kind of code at all. */
  var BarcodeDetector: { new(): Detector, getSupportedFormats(): Promise<string[]> } | undefined
}

async function makeDetector(): Promise<Detector> {
  const own = globalThis.BarcodeDetector
  if ((await own?.getSupportedFormats())?.includes('qr_code')) return new own!()
  const { BarcodeDetector } = await import('qr/decode.js')
  return new BarcodeDetector()
}

export async function codeReader(): Promise<Read> {
  const detector = await makeDetector()
  return async picture => (await detector.detect(picture))[0]?.rawValue
}
