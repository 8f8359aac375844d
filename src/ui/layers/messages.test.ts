/*
 * Runs the message queue on fake timers in a container of its own. One queue carries on through
 * the whole test, so each expectation builds on what the steps before it left.
 */
import { expect, test, vi } from 'vitest';
import { Container } from '../../container/container.ts';
import { messagesProvider, showMessage, withdrawMessage } from './messages.ts';

test('messages wait for their turn, and ten alike are one', () => {
  vi.useFakeTimers();
  const container = new Container();
  const texts = () => container.read(messagesProvider).map(({ text }) => text);
  for (let request = 0; request < 10; request++) showMessage(container, 'No network');
  showMessage(container, 'Copied', { durationMs: 5000 });
  expect(texts()).toEqual(['No network', 'Copied']);
  vi.advanceTimersByTime(4000);
  expect(texts()).toEqual(['Copied']);
  showMessage(container, 'No network');
  // The 5000 ms of "Copied" count from when it became first, not from when it was added.
  vi.advanceTimersByTime(5000);
  expect(texts()).toEqual(['No network']);

  container.notifier(messagesProvider).dismiss(container.read(messagesProvider)[0]!);
  showMessage(container, 'Late');
  vi.advanceTimersByTime(3999);
  expect(texts()).toEqual(['Late']);

  for (const text of ['Not done', 'Copied', 'Not paid']) showMessage(container, text);
  // "Late" is first and goes through dismiss, "Not paid" is filtered out while waiting, and
  // "Unknown" changes nothing.
  for (const text of ['Not paid', 'Late', 'Unknown']) withdrawMessage(container, text);
  expect(texts()).toEqual(['Not done', 'Copied']);
  vi.useRealTimers();
});
