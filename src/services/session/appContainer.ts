import { Container } from '../../container/container.ts';
import { sessionEpochProvider } from './sessionEpoch.ts';

/** The container of the app, and of tests that sign in and out. */
export const createAppContainer = (overrides: ConstructorParameters<typeof Container>[0]): Container =>
  new Container(overrides, { session: sessionEpochProvider });
