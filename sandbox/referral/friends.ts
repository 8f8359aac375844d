import { DAY_MS } from '../../src/value/moment.ts';
import type { Account } from '../accounts/account.ts';
import { toPaise } from '../ledger/money.ts';
import { opens } from '../push/pushes.ts';
import { Refusal, refuseWhen } from '../refusal.ts';
import type { World } from '../world.ts';

/** What a friend's steps bring to the player who invited them, in rupees. A friend is reminded of them in this order. */
export const rupeesFor = { signed_up: 10, first_tournament_played: 40, first_deposit_made: 50 } as const;
export type Step = keyof typeof rupeesFor;
const steps = Object.keys(rupeesFor) as Step[];

/** What a friend gets for signing up with a code. The app reads it as "referral_reward". */
export const RUPEES_FOR_A_FRIEND = 100;
const PLAYED_FRIEND_ACTS_AFTER_MS = 40_000;

interface Friend {
  readonly id: string;
  readonly user: Account;
  readonly steps: readonly Step[];
  readonly rupees: number;
  readonly nudgeAvailableFrom: number | null;
  readonly nextNudgeState: Step | null;
}

/**
 * Who has invited whom. The steps that friends have taken are read from the ledger of the player who was paid for
 * them.
 */
export class Friends {
  readonly #hostOf = new Map<string, string>();
  readonly #canBeRemindedFrom = new Map<string, number>();

  constructor(private readonly world: World) {}

  join(account: Account, host: Account, at?: number): void {
    this.#hostOf.set(account.id, host.id);
    this.reachStep(account.id, 'signed_up', at);
  }

  /** Pays the player who has invited this one, once for each step. */
  reachStep(userID: string, step: Step, at?: number): void {
    const hostID = this.#hostOf.get(userID);
    if (!hostID || this.#stepsOf(hostID, userID).includes(step)) return;
    const booking = { type: 'user_referred', wallet: 'bonus', paise: toPaise(rupeesFor[step]) } as const;
    this.world.ledger.book(hostID, [booking], { friendID: userID, step }, at);
  }

  /** Newest first. */
  of(hostID: string): Friend[] {
    const ids = [...this.#hostOf].filter(([, host]) => host === hostID).map(([id]) => id);
    return ids.reverse().flatMap((id) => {
      const user = this.world.accounts.find(id);
      if (!user) return [];
      const taken = this.#stepsOf(hostID, id);
      return {
        id,
        user,
        steps: taken,
        rupees: taken.reduce((sum, step) => sum + rupeesFor[step], 0),
        nudgeAvailableFrom: this.#canBeRemindedFrom.get(id) ?? null,
        nextNudgeState: steps.find((step) => !taken.includes(step)) ?? null,
      };
    });
  }

  setReminder(userID: string, availableFrom: number): void {
    this.#canBeRemindedFrom.set(userID, availableFrom);
  }

  remind(host: Account, userID: string): Step {
    const friend = this.of(host.id).find(({ id }) => id === userID);
    if (!friend) throw new Refusal('You can only remind your own friends');
    const { nextNudgeState: next, user, nudgeAvailableFrom } = friend;
    if (!next) throw new Refusal('This friend has taken every step');
    refuseWhen([[(nudgeAvailableFrom ?? 0) > this.world.now(), 'You have reminded this friend already']]);
    this.setReminder(userID, this.world.now() + DAY_MS);
    this.world.pushes.toPlayer(userID, {
      data: opens('home'),
      notification: { title: `${host.username} is waiting for you`, body: 'Come and play' },
    });
    if (user.phoneNumber === null)
      this.world.events.after(PLAYED_FRIEND_ACTS_AFTER_MS, () => this.reachStep(userID, next));
    return next;
  }

  #stepsOf(hostID: string, userID: string): Step[] {
    return this.world.ledger
      .lines(hostID)
      .filter(({ data }) => data.friendID === userID)
      .map(({ data }) => data.step as Step);
  }
}
