import { accountWithPhone } from '../accounts/accountWithPhone.ts';
import { toRupees } from '../ledger/money.ts';
import { pageOf } from '../pageOf.ts';
import type { Part } from '../part.ts';
import { Refusal } from '../refusal.ts';
import { rupeesFor, type Step } from './friends.ts';

export const referralPart: Part = {
  queries: {
    userReferralv2Stats: ({ userID }, { world, viewer }) => {
      if (userID !== viewer.id) throw new Refusal('You can only see your own friends');
      const lines = world.ledger.lines(userID).filter(({ data }) => data.friendID !== undefined);
      const countOf = (step: Step) => lines.filter(({ data }) => data.step === step).length;
      return {
        total: countOf('signed_up'),
        totalRMGRupees: toRupees(lines.reduce((sum, { paise }) => sum + paise, 0)),
        signedUp: countOf('signed_up'),
        firstTournamentPlayed: countOf('first_tournament_played'),
        firstDepositMade: countOf('first_deposit_made'),
      };
    },
    referralv2Benefits: () => ({
      signUpReward: rupeesFor.signed_up,
      firstTournamentPlayedReward: rupeesFor.first_tournament_played,
      firstDepositReward: rupeesFor.first_deposit_made,
    }),
    checkContactsForReferral: ({ contacts }, { world }) =>
      contacts.contacts.filter(
        ({ phoneNumber }: { phoneNumber: string }) => !world.accounts.withPhone(phoneNumber),
      ),
  },
  mutations: {
    nudgeReferredUserv2: ({ referredUserID, referrerUserID }, { world, viewer }) => {
      if (referrerUserID !== viewer.id) throw new Refusal('You can only remind your own friends');
      const nudgedAction = world.friends.remind(viewer, referredUserID);
      return { referredUserID, referrerUserID, alreadyNudgedToday: false, nudgedAction };
    },
  },
  userFields: {
    referredv2Users: ({ id }, { page, opts }, { world, viewer }) => {
      if (id !== viewer.id) throw new Refusal('You can only see your own friends');
      const asked: Record<Step, boolean> = {
        signed_up: opts?.signedUp ?? true,
        first_tournament_played: opts?.firstTournamentPlayed ?? false,
        first_deposit_made: opts?.firstDepositMade ?? false,
      };
      const friends = world.friends.of(id).filter(({ steps }) => steps.some((step) => asked[step]));
      return pageOf(
        friends.map(({ rupees, ...friend }) => ({ ...friend, rmgRupeesEarned: rupees })),
        page,
      );
    },
  },
  commands: {
    /**
     * { phone, username: "anil", steps: ["signed_up", "first_deposit_made"], nudgeInMinutes: 200 }: gives this player a
     * friend, or lets them take these steps.
     */
    setFriend: ({ phone, username, steps = ['signed_up'], nudgeInMinutes }, world) => {
      const host = accountWithPhone(world, phone);
      const known = world.friends.of(host.id).find(({ user }) => user.username === username);
      const account = known?.user ?? world.accounts.add({ username: String(username) });
      if (!known) world.friends.join(account, host);
      for (const step of steps as Step[]) world.friends.reachStep(account.id, step);
      if (nudgeInMinutes !== undefined)
        world.friends.setReminder(account.id, world.now() + Number(nudgeInMinutes) * 60_000);
      return account.id;
    },
  },
};
