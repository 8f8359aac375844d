import { Notifier } from '../../container/notifier.ts';
import { notifierProvider } from '../../container/providers.ts';
import type { Field } from '../rules/faults.ts';
import type { CreateTournamentState } from '../rules/steps.ts';

interface Place {
  readonly step: CreateTournamentState;
  /** The fields that the player has used. Their errors are shown in red. */
  readonly touched: ReadonlySet<Field>;
}

/** The current step of creating a tournament. */
class CreateTournamentStateNotifier extends Notifier<Place> {
  build(): Place {
    return { step: 'entry', touched: new Set() };
  }

  go(step: CreateTournamentState): void {
    this.state = { ...this.state, step };
  }

  touch(...fields: readonly Field[]): void {
    const { touched } = this.state;
    if (fields.some((field) => !touched.has(field)))
      this.state = { ...this.state, touched: new Set([...touched, ...fields]) };
  }
}

export const createTournamentStateNotifierProvider = notifierProvider(
  'createTournamentStateNotifierProvider',
  CreateTournamentStateNotifier,
  { keepAlive: true },
);
