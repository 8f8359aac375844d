import { Notifier } from '../../container/notifier.ts';
import { notifierFamily } from '../../container/providers.ts';
import { type RecordOf, record } from '../../models/kit/record.ts';
import { copy, equals } from '../../value/value.ts';
import { ContestFilter } from './contestFilter.ts';

type ContestFilterState = RecordOf<typeof ContestFilterState>;
const ContestFilterState = record('ContestFilterState', () => ({
  /** What is picked in the sheet. */
  local: ContestFilter,
  /** What is applied to the list. */
  global: ContestFilter,
}));

const NO_FILTER = ContestFilter({});

/** The filter of one list. */
class ContestFilterNotifier extends Notifier<ContestFilterState, { readonly list: string }> {
  build(): ContestFilterState {
    return ContestFilterState({ local: NO_FILTER, global: NO_FILTER });
  }

  /** A second tap on the same takes it off again. */
  pick(wanted: Partial<ContestFilter>): void {
    const { local } = this.state;
    const isPicked = equals(copy(local, wanted), local);
    this.#change({ local: copy(local, isPicked ? emptied(wanted) : wanted) });
  }

  apply = () => this.#change({ global: this.state.local });
  clear = () => this.#change({ local: NO_FILTER, global: NO_FILTER });
  /** The sheet was left without "Apply". */
  dropPicks = () => this.#change({ local: this.state.global });

  /** Removes one filter from the list and from the sheet. */
  remove(name: keyof ContestFilter): void {
    const { local, global } = this.state;
    const without = { [name]: null };
    this.#change({ local: copy(local, without), global: copy(global, without) });
  }

  #change(changes: Partial<ContestFilterState>): void {
    this.state = copy(this.state, changes);
  }
}

const emptied = (wanted: Partial<ContestFilter>): Partial<ContestFilter> =>
  Object.fromEntries(Object.keys(wanted).map((name) => [name, null]));

/** One filter for each list, until the app ends. */
export const contestFilterNotifierProvider = notifierFamily(
  'contestFilterNotifierProvider',
  ContestFilterNotifier,
  { keepAlive: true },
);
