/*
 * Checks that calls with the same keptAs share one request and one outcome while it is under way.
 */
import { expect, test, vi } from 'vitest';
import { settle, TestPhone } from '../testing/phone.ts';
import { sendOnce } from './sendOnce.ts';

vi.mock('../services/log/log.ts');

test('what is asked for twice at the same time is sent once, and anew after its end', async () => {
  const { container } = new TestPhone();
  const answers: ((isDone: boolean) => void)[] = [];
  const leave = () =>
    sendOnce(container, {
      action: 'leaving',
      keptAs: 'leaving 12',
      send: () => new Promise<boolean>((resolve) => answers.push(resolve)),
    });
  // The second call comes before the first has sent anything, so the name must be taken at once.
  const both = Promise.all([leave(), leave()]);
  await settle();
  expect(answers).toHaveLength(1);
  answers[0]!(true);
  expect(await both).toEqual([{ kind: 'done' }, { kind: 'done' }]);
  // Stays unanswered; only its being sent counts.
  leave();
  await settle();
  expect(answers).toHaveLength(2);
});
