/** A way to leave the checkout. */
export interface Ending {
  readonly label: string;
  /** What the app receives. Undefined: the answer gets lost. */
  readonly result?: string;
  /** What happens to the order. Undefined: it stays as it was created. */
  readonly outcome?: {
    readonly outcome: 'paid' | 'refused' | 'pending' | 'cancelled';
    readonly seconds?: number;
    readonly creditSeconds?: number;
  };
}

const charged = JSON.stringify({
  error: false,
  payload: { status: 'charged', paymentInstrument: 'UPI', paymentInstrumentGroup: 'UPI' },
});
const failure = (status: string) =>
  JSON.stringify({
    error: true,
    errorCode: 'JP_000',
    errorMessage: 'As the checkout was told',
    payload: { status },
  });

export const CANCEL: Ending = {
  label: 'Cancel',
  result: failure('backpressed'),
  outcome: { outcome: 'cancelled' },
};

export const ENDINGS: readonly Ending[] = [
  { label: 'Pay', result: charged, outcome: { outcome: 'paid', seconds: 3, creditSeconds: 1 } },
  { label: 'Pay, late', result: charged, outcome: { outcome: 'paid', seconds: 30 } },
  { label: 'Pay, answer lost', outcome: { outcome: 'paid', seconds: 3 } },
  { label: 'Pay, broken answer', result: '<html>', outcome: { outcome: 'paid', seconds: 3 } },
  { label: 'Give up', result: failure('user_aborted'), outcome: { outcome: 'refused', seconds: 5 } },
  { label: 'Never settles', result: failure('authorizing'), outcome: { outcome: 'pending' } },
  {
    label: 'Bank refuses',
    result: failure('authorization_failed'),
    // The server hears of it a little later than the phone.
    outcome: { outcome: 'refused', seconds: 2 },
  },
  CANCEL,
];
