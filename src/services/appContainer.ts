import { Container, override } from '../container/container.ts';
import { runnerNeedsProvider } from '../container/machine.ts';
import { appLogger } from './log.ts';
import { onReturn } from './onReturn.ts';
import { sessionEpochProvider } from './sessionEpoch.ts';

/** The container of the app, and of tests that sign in and out. */
export const createAppContainer = (
  overrides: NonNullable<ConstructorParameters<typeof Container>[0]>,
): Container =>
  new Container([override(runnerNeedsProvider, { log: appLogger.debug, onReturn }), ...overrides], {
    session: sessionEpochProvider,
  });
