/*
 * Chooses the items of a player's two carousels. A list set by command wins; otherwise the usual
 * list applies, with the contests' theme in front at the top and the withdrawal nudge only for
 * players with enough winnings. Each type then becomes items filled from the ledger, the deals or
 * the calendar.
 */
import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { hourOf } from '../day.ts';
import { toRupees } from '../ledger/money.ts';
import { dealsFor } from '../ledger/offers.ts';
import type { Part } from '../part.ts';
import { dataOf } from '../rewards/part.ts';
import type { World } from '../world.ts';

type Place = 'top' | 'bottom';

/** With less, players are not reminded of their winnings. */
const NUDGE_FROM_RUPEES = 200;

const usual: Readonly<Record<Place, readonly string[]>> = {
  top: ['daily_login_reward', 'deposit_deal', 'referral', 'guaranteed_contest', 'parallel_contests'],
  bottom: ['deposit_deal', 'withdrawal_nudge', 'referral', 'bonusExpiry'],
};

/** The same reward that the player's calendar offers. */
function dailyLoginReward({ calendars }: World, userID: string) {
  const { reward, isCollected } = calendars.todays(userID);
  return {
    id: calendars.idOf(userID, reward),
    type: 'rmg_rupees',
    data: dataOf(reward),
    claimed: isCollected,
  };
}

/**
 * Returns a list because a type may yield nothing: after two successful deposits there is no deal
 * left, and the item disappears.
 */
function itemsOf(type: string, world: World, userID: string): readonly object[] {
  switch (type) {
    case 'deposit_deal':
      return dealsFor(world, userID).map((deal) => ({ type, deal }));
    case 'daily_login_reward':
      return [{ type, dailyLoginReward: dailyLoginReward(world, userID) }];
    case 'withdrawal_nudge':
      return [{ type, withdrawalNudge: { winnings: toRupees(world.ledger.balances(userID).winnings) } }];
    default:
      return [{ type }];
  }
}

/** What a command has put in place of the world's own offers. */
export class Offers {
  readonly #given = new Map<string, Readonly<Record<Place, readonly string[]>>>();

  constructor(private readonly world: World) {}

  give(userID: string, offers: Readonly<Record<Place, readonly string[]>>): void {
    this.#given.set(userID, offers);
  }

  at(place: Place, userID: string): readonly object[] {
    const { contests, ledger } = this.world;
    const promotion = place === 'top' && contests.theme !== 'default' ? [contests.theme] : [];
    // Applies to the usual lists only, so a command can show the nudge to a player with any
    // winnings.
    const isWanted = (type: string) =>
      type !== 'withdrawal_nudge' || toRupees(ledger.balances(userID).winnings) >= NUDGE_FROM_RUPEES;
    // An empty given list is kept, and shows nothing. The command fills a place it is not told
    // about with an empty list, so naming only the top also clears the bottom.
    const types = this.#given.get(userID)?.[place] ?? [...promotion, ...usual[place].filter(isWanted)];
    return types.flatMap((type) => itemsOf(type, this.world, userID));
  }
}

export const offersPart: Part = {
  userFields: {
    topCarouselItems: ({ id }, _, { world }) => {
      const data = { isLive: true, liveFrom: hourOf(world.now(), 0), liveUntil: hourOf(world.now(), 24) };
      return world.offers.at('top', id).map((item) => ({ data, ...item }));
    },
    bottomCarouselItems: ({ id }, _, { world }) => world.offers.at('bottom', id),
  },
  commands: {
    /** { phone, top: ["withdrawal_nudge"], bottom: [] }: these in place of the world's. */
    setOffers: ({ phone, top = [], bottom = [] }, world) =>
      world.offers.give(accountWithPhone(world, phone).id, {
        top: top as string[],
        bottom: bottom as string[],
      }),
  },
};
