import { stateProvider } from '../../container/providers.ts';

/** The cards that show their details. It outlives them: what is scrolled out of sight is taken away. */
export const openCardsProvider = stateProvider<ReadonlySet<string>>('openCardsProvider', () => new Set());
