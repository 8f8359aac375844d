import type { Contest } from '../contest.ts';
import { isOver } from './phases.ts';

/** What counts of a typed or linked code. Spaces and dashes come along when one is pasted. */
export const codeOf = (text = ''): string => text.replace(/[^a-z\d]/gi, '').toUpperCase();

interface Viewer {
  readonly id: string | undefined;
  /** By which they have come to the contest. */
  readonly code: string | undefined;
}

/** Whether the viewer needs a code to join. Nobody joins what has been played. */
export const needsCode = (contest: Contest, { id, code }: Viewer): boolean => {
  const { mode, isPublic, creator, entry, state } = contest;
  if (isOver(contest) || state === 'review') return false;
  return mode === 'userCreated' && !isPublic && !entry && !code && (!creator || creator.id !== id);
};
