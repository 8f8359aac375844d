/** What a live stream tells its listener. */
export type StreamNews<Answer> =
  | { readonly kind: 'answer'; readonly answer: Answer }
  /** One event could not be used; the next may be good. */
  | { readonly kind: 'failure'; readonly failure: unknown }
  /** Nothing more will come, as the server refuses the stream. A caller that still wants it subscribes anew. */
  | { readonly kind: 'ended'; readonly failure: unknown }
  /** There was a gap; load what may have been missed. */
  | { readonly kind: 'reopened' };

export type StreamListener<Answer> = (news: StreamNews<Answer>) => void;
