import type { PictureName } from '../../ui/pictures/Picture.tsx';

/** What adding cash, a withdrawal and the history begin with. */
export const nextPictures: readonly PictureName[] = [
  'places/terrace_low.webp',
  'people/peek_glad.svg',
  'wallet/gpay.webp',
  'wallet/phonepe.webp',
  'wallet/paytm.webp',
  'wallet/upi.webp',
  'things/lock.svg',
  'places/roofs_left.svg',
  'people/hold_note_bust.svg',
  'people/cheer_bust.svg',
  'things/bank.svg',
  'people/peek_busy.svg',
  'rmg/throphy.webp',
];
