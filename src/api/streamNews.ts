/** What a live stream tells its listener. */
export type StreamNews<Answer> =
  | { readonly kind: 'answer'; readonly answer: Answer }
  /** One event could not be used, or the server refuses the stream. */
  | { readonly kind: 'failure'; readonly failure: unknown }
  /** There was a gap; load what may have been missed. */
  | { readonly kind: 'reopened' };

export type Tell<Answer> = (news: StreamNews<Answer>) => void;
