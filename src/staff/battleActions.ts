import { apiProvider } from '../api/client.ts';
import type { Contest } from '../contests/contest.ts';
import { mapName, mapOf } from '../contests/rules/maps.ts';
import { MakeBotsJoinContestOpts } from '../models/inputs.ts';
import { formatAmount } from '../ui/text/formatAmount.ts';
import { formatDate } from '../ui/text/formatDate.ts';
import type { Action } from '../user/actions/action.ts';
import { moneyHasMoved } from '../wallet/balance/moneyEpoch.ts';
import { endCashBattle, joinBotsToBattle } from './operations.ts';

const FIRST_BOT_ID = 20_000;
const USUAL_BOTS = 100;

export const endBattle: Action<Contest> = {
  name: 'endCashBattle',
  label: () => 'End Battle',
  role: 'staff',
  // Two contests may look alike.
  asks: (contest, say) => {
    const { fee, startsAt, joined } = contest;
    const start = startsAt ? ` of ${formatDate(startsAt, 'hh:mm a', say)}` : '';
    return `End ${mapName(mapOf(contest))} ₹${formatAmount(fee.price)}${start}? Players in it: ${joined}.`;
  },
  send: (container, { id }) => container.read(apiProvider).send(endCashBattle, { id }),
  says: () => 'The tournament has ended',
  // The employee may have joined it as a player.
  follow: moneyHasMoved,
};

interface BotsWanted {
  readonly contest: Contest;
  /** The usual number if it is undefined. */
  readonly count: number | undefined;
}

/** The bots have consecutive ids. */
const botRange = (count = USUAL_BOTS) => ({
  botIDRangeStart: `${FIRST_BOT_ID}`,
  botIDRangeEnd: `${FIRST_BOT_ID + count - 1}`,
});

export const joinBots: Action<BotsWanted> = {
  name: 'joinBotsToBattle',
  label: () => 'Join Bots to  Battle',
  role: 'staff',
  send: (container, { contest, count }) =>
    container.read(apiProvider).send(joinBotsToBattle, {
      opts: MakeBotsJoinContestOpts({ cashBattleID: contest.id, ...botRange(count) }),
    }),
  says: () => 'The bots are in',
};
