/** What only a phone has. */
import type { CreatePusher, LoadStream } from '../live/types'

export type PaymentProvider = 'alipay' | 'wxpay'

export interface SharedContent {
  /** 0: a linked web page. */
  type: number
  href: string
  title: string
  summary: string
  imageUrl: string
}

export interface ShareTarget {
  provider: 'weixin'
  scene: 'WXSceneSession' | 'WXSceneTimeline'
}

export interface Place {
  name: string
  address: string
  latitude: number
  longitude: number
}

/** A web page that a phone shell draws over the app. */
export interface WebViewPage {
  id: string
  url: string
  /** Sent with this address alone, never on to another host. */
  headers: Record<string, string>
  /** In px below the status bar. */
  top: number
  /** Of the screen. */
  height: string
  /** Hears what the page posts to the app. */
  onMessage(message: unknown): void
}

export interface WebView {
  /** One step in the page's own history. */
  goBack(): void
  /** Hidden while the app shows something of its own in its place. */
  setVisible(visible: boolean): void
  close(): void
}

/** Each operation rejects where the phone can't do it or the member turns it down. */
export interface Phone {
  /** The text that the link which opened the app carries, for that opening alone. */
  launchArguments(): string
  paymentProviders(): Promise<PaymentProvider[]>
  /**
   * `orderInfo` as the service made it for the provider. Rejects only where nothing was paid, for the same may then be
   * paid again unasked. Where the outcome is unclear, it never settles.
   */
  pay(provider: PaymentProvider, orderInfo: unknown): Promise<void>
  share(content: SharedContent, target: ShareTarget): Promise<void>
  /** An authorisation code of the member's WeChat account. */
  wechatCode(): Promise<string>
  /** The text of a bar or QR code held before the camera. */
  scanCode(): Promise<string>
  /** Keeps a picture or video on the phone. */
  saveToAlbum(file: File): Promise<void>
  /** Shows a document in the app that the phone has for its format. */
  openDocument(file: File): Promise<void>
  /** The phone's place, as exactly as it can tell. A browser knows only "wgs84", and looks up no address. */
  locate(system: 'wgs84' | 'gcj02'): Promise<{ latitude: number, longitude: number, address?: string }>
  /** Lets the member choose a place on a map. A browser has none, and gives the place where she is. */
  choosePlace(): Promise<Place>
  /** Drops the files that are kept only to save a download. What the app has stored stays. */
  clearCache(): Promise<void>
  installUpdate(file: Blob): Promise<void>
  restart(): void
  /** A browser lets a page close only the windows that it opened: any other stays as it is. */
  quit(): void
  /** Takes back the member's consent to the privacy policy. */
  withdrawConsent(): void
  /** Asks for leave to read the member's files, where a phone shell needs it; false when it is refused. */
  permitsStorage?(): Promise<boolean>
  openSettings(): Promise<void>
  /** Opens an address outside the app. */
  openAddress(url: string): void
  /** Only a phone shell has a view for web pages that sends headers. */
  openWebView?(page: WebViewPage): WebView
  /** A phone shell may send and play lives by itself, also in forms that no browser speaks. */
  createPusher?: CreatePusher
  loadStream?: LoadStream
}
