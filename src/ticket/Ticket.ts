import type { ReactNode } from 'react';
import type { Attributes } from '../platform/monitoring.ts';
import type { PictureName } from '../ui/pictures/Picture.tsx';
import type { Paise } from '../value/paise.ts';
import type { EntryFee } from './entryFee.ts';
import type { FeePayment } from './payEntryFee.ts';

/** All that the join drawer has to know of a contest or a live show. */
export interface Ticket {
  /** Known before `fee`, which the server computes for the player. */
  readonly price: Paise;
  readonly fee: EntryFee | undefined;
  /** Whether `fee` is up to date. The keys work only then. */
  readonly figures: 'loading' | 'fresh' | 'failed';
  readonly onReload: () => void;
  readonly isJoining: boolean;
  readonly onJoin: () => void;
  /** It is certain that the player is not in. */
  readonly isOut: boolean;
  /** Nobody could find out yet whether the player is in. The fee may have been taken, so the drawer asks for none. */
  readonly isUnclear: boolean;
  /** Why the player is not in after all. */
  readonly reason?: string | undefined;
  /** On the key that joins. */
  readonly joinText: ReactNode;
  readonly payment: FeePayment;
  /** Replaces the whole drawer when nobody can join any more. */
  readonly closed?: ReactNode;
  /** What the entry is for, where the page does not show it. */
  readonly name?: ReactNode;
  /** Above the fee. Without it the drawer has a title. */
  readonly head?: ReactNode;
  /** Between the fee and the key, in either form of the drawer and only where nothing is missing. */
  readonly offer?: ReactNode;
  readonly warning?: ReactNode;
  readonly rule?: ReactNode;
  /** The look of a special time slot. */
  readonly special?: { readonly color: string; readonly art: PictureName } | undefined;
  readonly reports: {
    readonly join: Attributes;
    readonly addCash: Attributes;
  };
}
