/*
 * Fetches contests through four different requests and renders each one, in many variants, with
 * the cards that may have to show it. There is no assertion: the test passes when no request and
 * no rendering throws, so a card that throws over something its request did not bring fails here.
 * The answers are paired with their cards in one table, and the page cards are added to each pair.
 * One container carries it all, from the requests to the scope that the cards render in.
 */
import renderToString from 'preact-render-to-string';
import type { ComponentType } from 'react';
import { test, vi } from 'vitest';
import { seededCode } from '../../sandbox/custom/seed.ts';
import { apiProvider } from '../api/client.ts';
import { ContainerScope } from '../container/react.ts';
import { CatalogueContestCard } from '../contests/card/CatalogueContestCard.tsx';
import type { Contest } from '../contests/contest.ts';
import { contestRepositoryProvider } from '../contests/data/contestRepository.ts';
import { useNewest } from '../contests/data/useNewest.ts';
import { CompletedContest } from '../contests/home/CompletedContest.tsx';
import { getCashBattle, homeScreenUserContest } from '../contests/operations.ts';
import { ContestPageCard } from '../contests/page/card/ContestPageCard.tsx';
import { WideContestCard } from '../contests/page/card/WideContestCard.tsx';
import { CustomTournamentCard } from '../custom/list/CustomTournamentCard.tsx';
import { getCashBattleByPrivateCode } from '../custom/operations.ts';
import { galleryLayers } from '../gallery/GalleryLayers.tsx';
import { galleryNavigation } from '../gallery/galleryNavigation.ts';
import { CashBattleState, CashBattleUserDQData } from '../models/cashBattle.ts';
import { tells } from '../models/kit/partial.ts';
import { openRouterProvider } from '../navigation/navigation.ts';
import { openContests } from '../testing/openContests.ts';
import { WithTexts } from '../ui/text/useText.tsx';
import { copy } from '../value/value.ts';

vi.mock('../services/log/log.ts');
// Date alone is faked, so the contests' times are judged against a fixed moment while real timers
// keep running.
vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z'), toFake: ['Date'] });

type Card = ComponentType<{ readonly contest: Contest }>;

const OwnCard: Card = ({ contest }) => <CompletedContest contest={contest} isWide />;
const Row: Card = ({ contest }) => (
  <CustomTournamentCard contest={contest} isOpen isOdd={false} onOpen={() => {}} />
);
/** A page shows what the list before it has told, until its own answer comes. */
const onPage = (PageCard: Card): Card =>
  function OnPage({ contest }) {
    // useNewest is a hook and has to run while a component renders, which is why onPage returns a
    // component and not an element.
    return <PageCard contest={useNewest(contest)} />;
  };
const pageCards = [onPage(ContestPageCard), onPage(WideContestCard)];

const banned = CashBattleUserDQData({ banned: true, reason: '', reasons: [] });

/** The contest in each state, and as each of its players may see it. */
const variantsOf = (contest: Contest): readonly Contest[] =>
  CashBattleState.members.flatMap((state) => {
    const variant = copy(contest, { state });
    // Asks whether the contest tells of an entry before reading it. Without one, each state gives
    // a single variant; with one it gives three: unchanged, with 5 points deducted, and banned.
    const entry = tells(contest, 'entry') && contest.entry;
    if (!entry) return [variant];
    const entries = [entry, copy(entry, { totalPointsDeducted: 5 }), copy(entry, { dqData: banned })];
    return entries.map((entry) => copy(variant, { entry }));
  });

test('each request for contests asks for all that its cards read', async () => {
  const { container } = await openContests();
  container.notifier(openRouterProvider).state = { navigation: galleryNavigation, layers: galleryLayers };
  const api = container.read(apiProvider);
  const contests = container.read(contestRepositoryProvider);
  const { live: own } = await api.send(homeScreenUserContest, {});
  const [group] = (await contests.getTimeSlottedContestGroup('', ['today'])).today;
  const toJoin = group!.joinableContests;
  const byCode = await api.send(getCashBattleByPrivateCode, { privateCode: seededCode(7) });
  // Needs at least one live contest of the player: with an empty list, reading the id would throw
  // here.
  const opened = await api.send(getCashBattle, { id: own[0]!.id });
  // The joinable contests appear twice, once with an id and once without. The opened contest has
  // no list card of its own, so just the two page cards render it.
  const shown: readonly (readonly [Contest | undefined, readonly Card[]])[] = [
    [own[0], [OwnCard]],
    [toJoin.find(({ id }) => id), [CatalogueContestCard]],
    [toJoin.find(({ id }) => !id), [CatalogueContestCard]],
    [byCode, [CatalogueContestCard, Row]],
    [opened, []],
  ];
  for (const [contest, cards] of shown) {
    for (const variant of variantsOf(contest!)) {
      for (const Card of [...cards, ...pageCards]) {
        renderToString(
          <ContainerScope container={container}>
            <WithTexts>
              <Card contest={variant} />
            </WithTexts>
          </ContainerScope>,
        );
      }
    }
  }
});
