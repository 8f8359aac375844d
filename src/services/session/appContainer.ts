import { Container, override } from '../../container/container.ts';
import { runnerNeedsProvider } from '../../container/machine.ts';
import type { Reader } from '../../container/ref.ts';
import { appLogger } from '../log/log.ts';
import { onReturn } from '../phone/onReturn.ts';
import { journalProvider } from '../storage/journal.ts';
import { sessionEpochProvider } from './sessionEpoch.ts';

const runnerNeeds = {
  log: appLogger.debug,
  onReturn,
  journal: (ref: Reader) => ref.read(journalProvider),
};

/** The container of the app, and of tests that sign in and out. */
export const createAppContainer = (
  overrides: NonNullable<ConstructorParameters<typeof Container>[0]>,
): Container =>
  new Container([override(runnerNeedsProvider, runnerNeeds), ...overrides], {
    session: sessionEpochProvider,
  });
