/** "dismissed": the user closed the sheet. "unavailable": this phone has none. */
export type ShareResult = 'success' | 'dismissed' | 'unavailable';

export interface ShareSheetPort {
  share(content: { readonly subject: string; readonly text: string }): Promise<ShareResult>;
}
