export type LaunchMode =
  | 'platformDefault'
  | 'inAppWebView'
  | 'inAppBrowserView'
  | 'externalApplication'
  | 'externalNonBrowserApplication';

export interface LinksPort {
  /** The link that started the app, if one did. */
  initial(): Promise<string | undefined>;
  /** Links that arrive while the app runs. */
  onLink(listener: (url: string) => void): () => void;
  canOpen(url: string): Promise<boolean>;
  open(url: string, mode: LaunchMode): Promise<void>;
}
