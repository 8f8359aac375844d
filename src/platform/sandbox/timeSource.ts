/*
 * Asks the sandbox's server for the time, a text that is turned into a number.
 */
import type { TimeSourcePort } from '../timeSource.ts';
import { answerAs, onUpdate } from './phone.ts';

export const timeSource: TimeSourcePort = {
  cutToMs: 1,
  ask: () => answerAs('timeSource', async () => Number(await (await fetch('/sandbox/time')).text())),
  onSet: (listener) => onUpdate('time', listener),
};
