/*
 * Drives the filter notifier through the same steps as the sheet and checks the picked and the
 * applied filter apart. Each test gets a fresh container, because the provider keeps its state
 * alive and a filter would otherwise carry over.
 */
import { beforeEach, expect, test } from 'vitest';
import { Container } from '../../container/container.ts';
import { type ContestFilter, contestFilters, isEmptyFilter, prizePoolLabel } from './contestFilter.ts';
import { contestFilterNotifierProvider } from './contestFilterState.ts';

/**
 * Skips the two middle ranges, which leaves `< ₹1K` and `> ₹10K`.
 */
const [smallest, , , largest] = contestFilters.prizePool;
const provider = contestFilterNotifierProvider({ list: 'mega' });
const named = ({ prizePool }: ContestFilter) => prizePool && prizePoolLabel(prizePool);

let container: Container;
beforeEach(() => {
  container = new Container();
});
const open = () => container.notifier(provider);

test('what was picked and not applied is dropped, and the cross takes off what is applied', () => {
  const filter = open();
  filter.pick({ prizePool: largest });
  expect(named(filter.state.global)).toBeNull();
  filter.apply();
  filter.pick({ prizePool: smallest });
  expect([named(filter.state.local), named(filter.state.global)]).toEqual(['< ₹1K', '> ₹10K']);
  filter.dropPicks();
  expect(named(filter.state.local)).toBe('> ₹10K');

  filter.pick({ prizePool: smallest });
  // At this point the sheet holds `< ₹1K` and the list `> ₹10K`; one removal has to empty both.
  filter.remove('prizePool');
  expect([filter.state.local, filter.state.global].every(isEmptyFilter)).toBe(true);
});

test('the only applied range is taken off by picking it again', () => {
  const filter = open();
  filter.pick({ prizePool: largest });
  filter.apply();
  // This empties only the picks. The list keeps its range until the second `apply`.
  filter.pick({ prizePool: largest });
  filter.apply();
  expect(isEmptyFilter(filter.state.global)).toBe(true);
});
