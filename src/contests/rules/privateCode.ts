import type { Contest } from '../contest.ts';

/** What counts of a typed or linked code. Spaces and dashes come along when one is pasted. */
export const codeOf = (text = ''): string => text.replace(/[^a-z\d]/gi, '').toUpperCase();

interface Viewer {
  readonly id: string | undefined;
  /** By which he has come to the contest. */
  readonly code: string | undefined;
}

/** Whether the viewer needs a code to join. */
export const needsCode = ({ mode, isPublic, creator, entry }: Contest, { id, code }: Viewer): boolean =>
  mode === 'userCreated' && !isPublic && !entry && !code && (!creator || creator.id !== id);
