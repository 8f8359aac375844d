import { provider, stateProvider } from '../../container/providers.ts';
import { remoteConfigServiceProvider } from '../../services/config.ts';
import { type StateOf, state } from '../../value/states.ts';

export type KYCGender = 'male' | 'female' | 'unknown';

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

export const kycInfoNotifierProvider = stateProvider('kycInfoNotifierProvider', () => KYCInfo(), {
  keepAlive: true,
});

export const kycPanValidProvider = provider(
  'kycPanValidProvider',
  (ref) => ref.watch(kycInfoNotifierProvider).pan?.length === PAN_LENGTH,
);

/** Why the form cannot be sent yet. */
export function missingIn(
  { acceptTnC, gender, name, pan }: KYCInfo,
  asksGender: boolean,
): string | undefined {
  const reasons: readonly (readonly [applies: boolean, message: string])[] = [
    [!acceptTnC, 'Please accept Terms & Condition'],
    [asksGender && !gender, 'Please select gender'],
    [!name?.trim(), 'Name cannot be empty'],
    [!pan, 'PAN number cannot be empty'],
    [(pan?.length ?? 0) < PAN_LENGTH, 'Invalid PAN number'],
  ];
  return reasons.find(([applies]) => applies)?.[1];
}

export const kycFormValidProvider = provider('kycFormValidProvider', (ref) => {
  const asksGender = ref.watch(remoteConfigServiceProvider, (config) =>
    config.getBool('enable_kyc_gender_option'),
  );
  return ref.watch(kycPanValidProvider) && !missingIn(ref.watch(kycInfoNotifierProvider), asksGender);
});
