/*
 * Checks isPlayer against the two places that can name a player: his own document and the first
 * round's board. Either one is enough, so the answer is no just where both are silent.
 */
import { expect, test } from 'vitest';
import { NO_MONEY } from '../../value/paise.ts';
import { FirestoreUserDoc, TwistTournament } from '../records.ts';
import { isPlayer } from './isPlayer.ts';

const waiting = TwistTournament.read({
  id: '7',
  createdAt: '2026-03-10T06:30:00Z',
  configId: 'quick',
  config: { maxPlayers: 9, entryFee: 10, prizePoolConfig: {}, rounds: [{}] },
});
/**
 * isPlayer takes nothing but the id from the tournament, so the start by itself changes no result.
 * The cases after the start differ from those before it through their boards and documents.
 */
const begun = { ...waiting, startsAt: waiting.createdAt };
const board = [{ userId: 'a', place: 1, points: 0, updatedAt: 0, prize: NO_MONEY, isPaid: false }];
const naming = (id: string) => FirestoreUserDoc.read({ scheduledTournamentId: id });

test.each([
  ['his document names it', waiting, [[]], naming('7'), true],
  ['his document names another one', waiting, [[]], naming('8'), false],
  ['his document is not there', waiting, [[]], undefined, false],
  ['it has begun with him', begun, [board], naming('8'), true],
  ['it has begun without him', begun, [[{ ...board[0]!, userId: 'b' }]], naming('8'), false],
  [
    'it has begun and his entry is still to come',
    begun,
    [[{ ...board[0]!, userId: 'b' }]],
    naming('7'),
    true,
  ],
  ['it has begun and its board is still to come', begun, [[]], naming('7'), true],
])('whether a player is in when %s', (_, tournament, boards, document, isIn) =>
  expect(isPlayer(tournament, boards, 'a', document)).toBe(isIn),
);
