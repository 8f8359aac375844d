import { provider } from '../container/providers.ts';

/**
 * The outside, one small port for each service. There are two of them all: `device/` over well-kept plug-ins,
 * and `sandbox/` over the sandbox that plays the phone. Nothing above this folder knows which one it has.
 */
export type Platform = Readonly<Record<never, never>>;

export const platformProvider = provider<Platform>(
  'platformProvider',
  () => {
    throw new Error('The start-up gives the platform its value');
  },
  { keepAlive: true },
);
