import type { ReactNode } from 'react';
import type { Attributes } from '../platform/monitoring.ts';
import type { PictureName } from '../ui/pictures/Picture.tsx';
import type { Paise } from '../value/paise.ts';
import type { EntryFee } from './entryFee.ts';
import type { EntryPayment } from './payEntryFee.ts';

/** What somebody enters for a fee, as far as the drawer that takes the fee has to know it. */
export interface Ticket {
  /** Known before the server has told how the player's money would pay it. */
  readonly price: Paise;
  readonly fee: EntryFee | undefined;
  /** Nobody joins or pays by figures that may be old. */
  readonly figures: 'loading' | 'fresh' | 'failed';
  readonly onReload: () => void;
  readonly isJoining: boolean;
  readonly onJoin: () => void;
  /** Why the player is not in after all. */
  readonly reason?: string | undefined;
  /** On the key that joins. */
  readonly joinText: ReactNode;
  readonly payment: EntryPayment;
  /** Stands in for all else when nobody can join any more. */
  readonly closed?: ReactNode;
  /** Above the fee. Without it the drawer has a title. */
  readonly head?: ReactNode;
  /** Between the fee and the key, in either form of the drawer and only where nothing is missing. */
  readonly offer?: ReactNode;
  readonly warning?: ReactNode;
  readonly rule?: ReactNode;
  /** Of a special time. */
  readonly special?: { readonly color: string; readonly art: PictureName } | undefined;
  readonly reports: {
    readonly join: Attributes;
    readonly addCash: Attributes;
  };
}
