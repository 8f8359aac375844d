/*
 * These records describe the server's answers that carry boards: a sequence of boards, and a
 * session with a single board. Of each entry in a sequence, `boards.ts` passes on the FEN alone.
 */
import { flag, or, text, whole, wholeList } from '../../models/kit/kinds.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';

const VeroRodurCellLocationResponse = record('VeroRodurCellLocationResponse', () => ({
  row: whole,
  col: whole,
}));

const VeroRodurGenerateBoardResponse = record('VeroRodurGenerateBoardResponse', () => ({
  /** Without one the board is left out, and not the others with it. */
  boardFEN: or(text, ''),
  solution: wholeList(VeroRodurCellLocationResponse),
  optionMismatch: flag,
}));

export type VeroRodurGenerateBoardSequenceResponse = RecordOf<typeof VeroRodurGenerateBoardSequenceResponse>;
export const VeroRodurGenerateBoardSequenceResponse = record(
  'VeroRodurGenerateBoardSequenceResponse',
  () => ({ boards: wholeList(VeroRodurGenerateBoardResponse) }),
);

/**
 * Unlike the boards of a sequence, this one names no fallback for its FEN.
 */
export const VeroRodurGameSessionResponse = record('VeroRodurGameSessionResponse', () => ({
  boardId: text,
  boardFEN: text,
}));
