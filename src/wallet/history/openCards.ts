import { stateProvider } from '../../container/providers.ts';

/** Ids of the opened cards. Kept outside the cards, because rows that are out of sight are unmounted. */
export const openCardsProvider = stateProvider<ReadonlySet<string>>('openCardsProvider', () => new Set());
