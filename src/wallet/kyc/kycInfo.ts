/*
 * Holds what the player has typed into the identity form and judges whether it can be sent.
 * `missingIn` names the first thing that is wrong, for the message after a tap, and
 * `kycFormValidProvider` turns the same rules into a yes or no that follows every edit.
 */
import { provider, stateProvider } from '../../container/providers.ts';
import { remoteConfigServiceProvider } from '../../services/config/config.ts';
import type { TextKey } from '../../services/language/localization.ts';
import { type StateOf, state } from '../../value/states.ts';

type KYCGender = 'male' | 'female' | 'unknown';

export type KYCInfo = StateOf<typeof KYCInfo>;
/** What the player has filled in. Unset until then. */
export const KYCInfo = state(
  'KYCInfo',
  {
    gender: undefined as KYCGender | undefined,
    pan: undefined as string | undefined,
    name: undefined as string | undefined,
    acceptTnC: false,
  },
  ['pan', 'name'],
);

const PAN_LENGTH = 10;

/** "abcde-1234-f" → "ABCDE1234F" */
export const formatPan = (typed: string): string =>
  typed
    .toUpperCase()
    .replace(/[^A-Z\d]/g, '')
    .slice(0, PAN_LENGTH);

/** Five letters, four digits, a letter. */
export const PAN_EXAMPLE = 'ABCDE1234F';
/**
 * Takes capitals only, so "abcde1234f" fails until `formatPan` has been over it.
 */
export const isPan = (pan: string): boolean => /^[A-Z]{5}\d{4}[A-Z]$/.test(pan);

export const kycInfoNotifierProvider = stateProvider('kycInfoNotifierProvider', () => KYCInfo(), {
  keepAlive: true,
});

/**
 * Counts characters and does not look at their order. An unset PAN gives `undefined`, which is not
 * ten either.
 */
export const kycPanValidProvider = provider(
  'kycPanValidProvider',
  (ref) => ref.watch(kycInfoNotifierProvider).pan?.length === PAN_LENGTH,
);

/** Why the form cannot be sent yet. */
export function missingIn(
  { acceptTnC, gender, name, pan }: KYCInfo,
  asksGender: boolean,
): TextKey | undefined {
  // The order is that in which the player hears of them. An empty PAN meets both of the last two,
  // so "needed" has to stand before "invalid"; "QWERT1234" has nine characters and meets only the
  // last.
  const reasons: readonly (readonly [applies: boolean, message: TextKey])[] = [
    [!acceptTnC, 'kyc.termsNeeded'],
    [asksGender && !gender, 'kyc.genderNeeded'],
    [!name?.trim(), 'kyc.nameNeeded'],
    [!pan, 'kyc.panNeeded'],
    [(pan?.length ?? 0) < PAN_LENGTH, 'kyc.panInvalid'],
  ];
  return reasons.find(([applies]) => applies)?.[1];
}

export const kycFormValidProvider = provider('kycFormValidProvider', (ref) => {
  const asksGender = ref.watch(remoteConfigServiceProvider, (config) =>
    config.getBool('enable_kyc_gender_option'),
  );
  return ref.watch(kycPanValidProvider) && !missingIn(ref.watch(kycInfoNotifierProvider), asksGender);
});
