import type { Part } from '../part.ts';
import { Refusal } from '../refusal.ts';

const correctCode = '123456';

export const accountsPart: Part = {
  queries: {
    me: (_, { viewer }) => viewer,
  },
  mutations: {
    requestOTPForSignInUp: ({ opts }, { world }) => ({
      retriesLeft: 3,
      resendsLeft: 3,
      isUserExist: world.accounts.withPhone(opts.phoneNumber) !== undefined,
    }),
    signInUpUser: ({ opts }, { world }) => {
      if (opts.verificationCode !== correctCode) throw new Refusal('This code is not right');
      const known = world.accounts.withPhone(opts.phoneNumber);
      const account = known ?? world.accounts.add({ phoneNumber: opts.phoneNumber });
      return { ...world.sessions.begin(account.id), isNewUser: !known };
    },
    refreshToken: ({ opts }, { world }) => world.sessions.refresh(opts.refreshToken),
  },
  userFields: {
    createdAt: (account) => new Date(account.createdAt).toISOString(),
  },
  commands: {
    signIn: ({ phone }, world) => {
      const account = world.accounts.withPhone(String(phone));
      if (!account) throw new Error(`Nobody has the number ${phone}`);
      return { userID: account.id, ...world.sessions.begin(account.id) };
    },
    setTokenLifetime: ({ seconds }, world) => {
      world.sessions.lifetime = Number(seconds);
    },
    revokeToken: ({ token }, world) => world.sessions.revoke(String(token)),
    endSession: ({ phone }, world) => {
      const account = world.accounts.withPhone(String(phone));
      if (account) world.sessions.end(account.id);
    },
  },
};
