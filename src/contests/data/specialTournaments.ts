import { Notifier } from '../../container/notifier.ts';
import { notifierProvider, provider } from '../../container/providers.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { preferencesServiceProvider } from '../../services/storage/preferences.ts';
import type { TimeSlottedContestGroup } from '../contestSlots.ts';
import { homeListsProvider } from './homeLists.ts';
import { isSpecialEventTheme } from './promotionTheme.ts';

export const isSpecial = ({ metadata }: TimeSlottedContestGroup): boolean =>
  isSpecialEventTheme(metadata.theme);

const idOf = ({ metadata }: TimeSlottedContestGroup) => metadata.timeSlot.id;

/** The groups of contests that belong to a promotion, on any day. */
export const specialGroupsProvider = provider('specialGroupsProvider', (ref) =>
  ref
    .watch(homeListsProvider)
    .flatMap(({ data }) => (data ? [...data.today, ...data.tomorrow, ...data.later] : []))
    .filter((group) => isSpecial(group) && group.joinableContests.length > 0),
);

const SEEN = 'seenSpecialTournaments';

interface SpecialTournamentWidgetState {
  /** By the id of the group, in home's order. */
  readonly contestsType: ReadonlyMap<string, { readonly isSeen: boolean }>;
}

/** Which special tournaments there are, and whether the player has seen them. */
class SpecialTournamentWidgetNotifier extends Notifier<SpecialTournamentWidgetState> {
  build(): SpecialTournamentWidgetState {
    const ids = this.ref.watch(specialGroupsProvider, (groups) => [...new Set(groups.map(idOf))]);
    const seen = this.#seen();
    return { contestsType: new Map(ids.map((id) => [id, { isSeen: seen.includes(id) }])) };
  }

  /**
   * Marks all as seen, since they are shown together. Groups that are gone are forgotten, so that the next promotion
   * counts as new.
   */
  seeAll(): void {
    const ids = [...this.state.contestsType.keys()];
    if ([...this.state.contestsType.values()].every(({ isSeen }) => isSeen)) return;
    this.state = { contestsType: new Map(ids.map((id) => [id, { isSeen: true }])) };
    this.ref
      .read(preferencesServiceProvider)
      .set(SEEN, ids.join())
      .catch((error) => reportFailure(this.ref, 'noting which tournaments were seen', error));
  }

  #seen = (): readonly string[] =>
    this.ref.read(preferencesServiceProvider).getString(SEEN)?.split(',') ?? [];
}

export const specialTournamentWidgetNotifierProvider = notifierProvider(
  'specialTournamentWidgetNotifierProvider',
  SpecialTournamentWidgetNotifier,
  { keepAlive: true },
);

/** The id of the first group that the player has not seen. */
export const unseenSpecialTournamentNotifierProvider = provider(
  'unseenSpecialTournamentNotifierProvider',
  (ref) => {
    const { contestsType } = ref.watch(specialTournamentWidgetNotifierProvider);
    return [...contestsType].find(([, { isSeen }]) => !isSeen)?.[0];
  },
  { keepAlive: true },
);
