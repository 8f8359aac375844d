import { apiProvider } from '../api/client.ts';
import { Failure, GraphqlErrorsException } from '../api/failures.ts';
import { provider } from '../container/providers.ts';
import type { Ref } from '../container/ref.ts';
import type { TarvelinUser } from '../models/user.ts';
import { remoteConfigServiceProvider } from '../services/config.ts';
import { SUPPORT_ADDRESS } from '../services/supportAddress.ts';
import { currentUserStateNotifierProvider } from '../user/currentUser.ts';
import { type FingerprintState, fingerprintNotifierProvider } from './fingerprint.ts';
import { updateFingerprint } from './operations.ts';

/** One account, one phone: the backend refuses this one. */
export class DeviceAuthException extends Failure {
  override readonly name = 'DeviceAuthException';
}

/** Its page shows advice in place of this text. */
export const ALREADY_REGISTERED = 'DeviceAlreadyRegisteredException';

/** What the backend's words contain, and what the player is told. */
const REFUSALS = [
  ['another account', ALREADY_REGISTERED],
  ['another device', ['device.registeredElsewhere']],
  ['fingerprint is empty', ['device.notAuthenticated', SUPPORT_ADDRESS]],
] as const;

/** Binds the signed-in account to this phone, or makes sure that it is. Fails with `DeviceAuthException`. */
export async function bindDevice(
  ref: Pick<Ref, 'read'>,
  fingerprint: string | null | undefined,
): Promise<void> {
  try {
    await ref.read(apiProvider).send(updateFingerprint, { fingerprint: fingerprint ?? '' });
  } catch (error) {
    const refusal =
      error instanceof GraphqlErrorsException && REFUSALS.find(([words]) => error.message.includes(words));
    throw refusal ? new DeviceAuthException(refusal[1]) : error;
  }
}

/** Whether the player has still to say that this is their main account. */
export const isLockDue = (
  isOffered: boolean,
  device: FingerprintState,
  user: Pick<TarvelinUser, 'fingerprint'> | null,
): boolean =>
  isOffered &&
  user !== null &&
  !user.fingerprint &&
  device.kind === 'withFingerPrint' &&
  !!device.fingerprint;

export const accountLockIsDueProvider = provider('accountLockIsDueProvider', (ref) =>
  isLockDue(
    ref.watch(remoteConfigServiceProvider, (config) => config.getBool('enable_fingerprint_popup')),
    ref.watch(fingerprintNotifierProvider),
    ref.watch(currentUserStateNotifierProvider),
  ),
);
