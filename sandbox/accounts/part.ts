/*
 * Answers what the app asks about players, and gives testers commands to arrange them. A player
 * comes in with a code: `requestOTPForSignInUp` sends it, `signInUpUser` uses it up, finds or
 * creates the account and begins a session. Later mutations work on `viewer`, the account of
 * whoever asks, and change it in place. `userFields` then works out what is not stored, partly
 * from the ledger and the contests, and withholds private fields from others.
 */
import { isRunning } from '../contests/contest.ts';
import { gameTitle } from '../gameTitles.ts';
import { toPaise, toRupees } from '../ledger/money.ts';
import { setBalances } from '../ledger/setBalances.ts';
import type { Asked, Part } from '../part.ts';
import { RUPEES_FOR_A_FRIEND } from '../referral/friends.ts';
import { Refusal } from '../refusal.ts';
import { requireStaff } from '../staff/forStaff.ts';
import type { World } from '../world.ts';
import { type Account, allowances } from './account.ts';
import { accountWithPhone } from './accountWithPhone.ts';
import { confirmPan } from './confirmPan.ts';
import { tiers } from './tiers.ts';

/**
 * The handlers differ in what they are given: queries and mutations get the arguments and who
 * asks, `userFields` gets the account before these, and commands get the arguments and the world,
 * with no viewer.
 */
export const accountsPart: Part = {
  queries: {
    me: (_, { viewer }) => viewer,
    user: ({ id }, { world }) => {
      const account = world.accounts.find(id);
      if (!account) throw new Refusal('This player has left');
      return account;
    },
    userByReferralCode: ({ code }, { world }) => {
      const friend = withCode(world, code);
      if (!friend) throw new Refusal('Nobody has this referral code');
      return friend;
    },
  },

  mutations: {
    // The app learns here whether the number is known, before the code is entered. What is left of
    // resends and tries goes along with it.
    requestOTPForSignInUp: ({ opts }, { world }) => ({
      ...world.codes.send(opts.phoneNumber),
      isUserExist: world.accounts.withPhone(opts.phoneNumber) !== undefined,
    }),
    signInUpUser: ({ opts }, { world }) => {
      const { phoneNumber, verificationCode, fingerprint, referralCode, deviceIdentifier } = opts;
      // Comes first because it throws on a wrong or old code: no account may be created and no
      // session begun before it has passed.
      world.codes.use(phoneNumber, verificationCode);
      const known = world.accounts.withPhone(phoneNumber);
      const account = known ?? world.accounts.add({ phoneNumber, fingerprint: fingerprint || null });
      // Whoever signs in again counts as having claimed the reward. A new account keeps the false
      // that `add` gave it.
      if (known) known.signUpRewardClaimed = true;
      else welcome(world, account, referralCode);
      return { ...world.sessions.begin(account.id, deviceIdentifier), isNewUser: !known };
    },
    refreshToken: ({ opts }, { world }) => world.sessions.refresh(opts.refreshToken),

    updateFingerprint: ({ fingerprint }, { viewer }) => {
      if (viewer.deviceRefusal === 'another account')
        throw new Refusal('This device is registered with another account');
      if (viewer.deviceRefusal === 'another device')
        throw new Refusal('This account is registered on another device');
      if (!fingerprint) throw new Refusal('The fingerprint is empty');
      return Object.assign(viewer, { fingerprint });
    },
    // Replaces the flags as a whole, so a flag that is left out of `opts` is gone.
    updateFTUEStateV2: ({ opts }, { viewer }) => {
      viewer.flags = opts;
      return true;
    },
    updateUserGameTitle: ({ gameTitleID }, { viewer, world }) => {
      if (!gameTitle(gameTitleID)) throw new Refusal('This game is not on offer');
      // One running contest is enough to refuse; those that are over do not matter.
      if (world.contests.ofPlayer(viewer.id).some(({ state }) => isRunning(state)))
        throw new Refusal('You cannot change your game while you are in a cash battle');
      return Object.assign(viewer, { gameTitleID });
    },
    updateUsername: ({ username, validateOnly }, { viewer, world }) => {
      // Between 1 and 12 characters, so an empty name is refused here too.
      if (!/^[a-z0-9]{1,12}$/i.test(username)) throw new Refusal('Use up to 12 letters and digits');
      // Case makes no difference between players: with a `Kabir` about, `KABIR` is taken. The
      // viewer is left out of the search, so they may change the case of their own name. That
      // relies on `viewer` being the very object that `accounts` holds.
      const isTaken = world.accounts
        .all()
        .some((other) => other !== viewer && other.username.toLowerCase() === username.toLowerCase());
      if (isTaken) throw new Refusal(`${username} is already taken`);
      // A mere check answers with a copy that bears the new name; the stored account stays as it
      // was.
      return validateOnly ? { ...viewer, username } : Object.assign(viewer, { username });
    },
    updateUserProperties: ({ userID, rmgBonus, rmgDeposit, rmgWinnings }, asked) => {
      // Both conditions hold together: the caller must be staff, and even staff can set no
      // balances but their own.
      requireStaff(asked);
      setBalances(asked.world, own(userID, asked).id, {
        bonus: rmgBonus,
        deposit: rmgDeposit,
        winnings: rmgWinnings,
      });
      return true;
    },
    // The account goes last, so its sessions and waiting contests are dealt with while it still
    // exists.
    deleteUser: ({ userID }, asked) => {
      const { id } = own(userID, asked);
      asked.world.sessions.end(id);
      asked.world.contests.leaveWaiting(id);
      asked.world.accounts.remove(id);
      return true;
    },

    confirmKYCDetails: ({ panData }, { viewer, world }) => {
      confirmPan(world, viewer, panData.PanNumber);
      return true;
    },
    clearUserKYC: ({ userID }, asked) => {
      requireStaff(asked);
      // The count of refusals is cleared along with the PAN; otherwise a player who had used up
      // the attempts would be refused again at once.
      Object.assign(own(userID, asked), { panNumber: null, kycRefusals: 0 });
      return true;
    },
  },

  userFields: {
    slug: ({ username }) => username,
    // A seeded account's first bonus was given to it before it came here.
    signUpBonusV2: ({ id }, _, { world }) =>
      toRupees(
        world.ledger
          .lines(id)
          .filter(({ type, data }) => type === 'sign_up_bonus' && data.hostID !== undefined)
          .reduce((sum, { paise }) => sum + paise, 0),
      ),
    tag: ({ id }) => Number(id),
    email: forOwner(({ email }) => email),
    phoneNumber: forOwner(({ phoneNumber }) => phoneNumber),
    panNumber: forOwner(({ panNumber }) => panNumber),
    fingerprint: forOwner(({ fingerprint }) => fingerprint),
    gameTitle: ({ gameTitleID }) => gameTitle(gameTitleID),
    isPrime: ({ primeStatus }) => primeStatus === 'prime',
    // The status is the stored one and is not derived from the counts beside it. The two required
    // numbers are only reported here, for the app to show progress against.
    primeStatusInfo: ({ id, primeStatus, createdAt }, _, { world }) => {
      // Deposits that failed or are still open do not count. The sum is made in paise and
      // converted once: 2550 and 4950 make 7500, which is 75 rupees.
      const deposits = world.ledger
        .payments(id)
        .filter(({ kind, state }) => kind === 'deposit' && state === 'success');
      return {
        status: primeStatus,
        acquiredAt: primeStatus === 'non_prime' ? null : createdAt,
        revokedAt: null,
        contestsRequiredForPrimeStatus: 5,
        contestsFinished: world.contests.ofPlayer(id).filter(({ state }) => state === 'done').length,
        rmgRupeesDeposited: toRupees(deposits.reduce((sum, { paise }) => sum + paise, 0)),
        rmgDepositRequiredForPrimeStatus: 100,
      };
    },
    // Tier 2, for example, rules out withdrawals and joining contests but leaves the shop open.
    strikeTier: (account) => ({ tier: account.strikeTier, ...allowances(account) }),
    ftueStateV2: ({ flags }) => flags,
    // The rank is the place in `tiers`, counted from 1.
    bgmiTierData: ({ createdAt, tier }) => ({
      tier,
      tierRank: tiers.indexOf(tier) + 1,
      updatedAt: createdAt,
      source: 'player',
    }),
  },

  commands: {
    // Bots have no number to sign in with, so testers are not offered them.
    listAccounts: (_, { accounts }) =>
      accounts
        .all()
        .filter(({ phoneNumber }) => phoneNumber !== null)
        .map(({ phoneNumber: phone, username, about }) => ({ phone, username, about })),
    /** A ready session: {"phone":"+919000000001"} gives its tokens. Without a `device` it is that of a new phone. */
    signIn: ({ phone, device }, world) => {
      const { id } = accountWithPhone(world, phone);
      const session = world.sessions.begin(id, device === undefined ? undefined : String(device));
      return { userID: id, ...session, isNewUser: false };
    },
    /** Any fields of an account: {"phone":"+919000000001","tags":["twist_admin"],"deviceRefusal":"another device"}. */
    setAccount: ({ phone, ...changes }, world) => Object.assign(accountWithPhone(world, phone), changes),
    setTokenLifetime: ({ seconds }, { sessions }) => {
      sessions.lifetime = Number(seconds);
    },
    revokeToken: ({ token }, { sessions }) => sessions.revoke(String(token)),
    endSession: ({ phone }, world) => world.sessions.end(accountWithPhone(world, phone).id),
  },
};

/** With a friend's code both the new player and the friend are paid. */
function welcome(world: World, account: Account, referralCode: string | null | undefined): void {
  // A missing or unknown code gives no host, and the sign-up goes on without a bonus.
  // `userByReferralCode` refuses such a code instead.
  const host = referralCode && withCode(world, referralCode);
  if (!host) return;
  const bonus = { type: 'sign_up_bonus', wallet: 'bonus', paise: toPaise(RUPEES_FOR_A_FRIEND) } as const;
  // The `hostID` is what `signUpBonusV2` looks for when it adds up the bonus; a line without it
  // would be left out there.
  world.ledger.book(account.id, [bonus], { hostID: host.id });
  world.friends.join(account, host);
}

/**
 * The code has to match exactly, upper and lower case included.
 */
const withCode = ({ accounts }: World, code: string) =>
  accounts.all().find(({ referralCode }) => referralCode === code);

/** What only the player themselves may read. */
function forOwner<T>(read: (account: Account) => T) {
  // Others get null and no refusal, so a query for another player's profile still brings its
  // public fields.
  return (account: Account, _: unknown, { viewer }: Asked): T | null =>
    account.id === viewer.id ? read(account) : null;
}

/**
 * Gives back the viewer, so callers go on with the account of whoever asks and not with an id
 * taken from the request.
 */
function own(userID: string, { viewer }: Asked): Account {
  if (userID !== viewer.id) throw new Refusal('You can only do this to your own account');
  return viewer;
}
