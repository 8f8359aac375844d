import { apiProvider } from '../../api/client.ts';
import { Failure, isRefusedWith } from '../../api/failures.ts';
import { provider } from '../../container/providers.ts';
import type { Reader, Writer } from '../../container/ref.ts';
import type { TarvelinUser } from '../../models/user.ts';
import { type RemoteConfig, remoteConfigServiceProvider } from '../../services/config/config.ts';
import { SUPPORT_ADDRESS } from '../../services/config/supportAddress.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { updateFingerprint } from '../operations.ts';
import { DEVICE_REFUSALS, type DeviceRefusal } from '../pages.ts';
import { type FingerprintState, fingerprintNotifierProvider } from './fingerprint.ts';

/** One account, one phone: the backend refuses this one. */
export class DeviceAuthException extends Failure {
  override readonly name = 'DeviceAuthException';
  constructor(readonly reason: DeviceRefusal) {
    super(refusalText(reason));
  }
}

/** What the player is told on the page for it. */
export const refusalText = (reason: DeviceRefusal | undefined): Sentence => {
  switch (reason) {
    case 'otherAccount':
      return ['device.refused'];
    case 'otherDevice':
      return ['device.registeredElsewhere'];
    case 'unknownDevice':
      return ['device.notAuthenticated', SUPPORT_ADDRESS];
    default:
      return ['failure.general'];
  }
};

/** The backend's refusal of this phone, if the error is one: its own words are English. */
export function refusalOr(error: unknown): unknown {
  const reason = DEVICE_REFUSALS.find((reason) => isRefusedWith(error, reason));
  return reason ? new DeviceAuthException(reason) : error;
}

/** Binds the signed-in account to this phone, or makes sure that it is. Fails with `DeviceAuthException`. */
export async function bindDevice(ref: Writer, fingerprint: string | null | undefined): Promise<void> {
  try {
    const bound = await ref.read(apiProvider).send(updateFingerprint, { fingerprint: fingerprint ?? '' });
    // Otherwise a player who has just confirmed would be asked again until their record is read anew.
    ref.notifier(currentUserStateNotifierProvider).change({ fingerprint: bound.fingerprint ?? fingerprint });
  } catch (error) {
    throw refusalOr(error);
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

const isOffered = (config: RemoteConfig) => config.getBool('enable_fingerprint_popup');

export const isLockOffered = (ref: Reader): boolean => isOffered(ref.read(remoteConfigServiceProvider));

export const accountLockIsDueProvider = provider('accountLockIsDueProvider', (ref) =>
  isLockDue(
    ref.watch(remoteConfigServiceProvider, isOffered),
    ref.watch(fingerprintNotifierProvider),
    ref.watch(currentUserStateNotifierProvider),
  ),
);
