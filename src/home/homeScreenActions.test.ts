/*
 * Checks the order in which home's actions run and when the run breaks off. Made-up actions write
 * to a log, and reach makes home unseen at a chosen moment.
 */
import { expect, test, vi } from 'vitest';
import { Container } from '../container/container.ts';
import { type HomeScreenAction, runHomeScreenActions } from './homeScreenActions.ts';

vi.mock('../services/log.ts');

test.each([
  ['one after the other, without those that are done', { done: ['b'] }, ['a', 'a ends', 'c', 'c ends']],
  ['nothing once another page lies over home', { lostAt: 'load a' }, []],
  ['no answer counts that another page has swept away', { lostAt: 'a' }, ['a']],
])('%s', async (_, { done = [], lostAt = '' }: { done?: string[]; lostAt?: string }, happened) => {
  const log: string[] = [];
  let isSeen = true;
  const reach = (moment: string) => {
    if (moment === lostAt) isSeen = false;
  };
  const action = (name: string): HomeScreenAction => ({
    name,
    isDue: () => !done.includes(name),
    load: async () => {
      reach(`load ${name}`);
      return async () => {
        log.push(name);
        reach(name);
      };
    },
    // This entry is missing when home is lost while a is shown, which proves that the action was
    // not marked as done.
    finish: () => log.push(`${name} ends`),
  });
  await runHomeScreenActions(new Container(), () => isSeen, ['a', 'b', 'c'].map(action));
  expect(log).toEqual(happened);
});
