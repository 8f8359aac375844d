import { apiProvider } from '../api/client.ts';
import type { Reader, Writer } from '../container/ref.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { UserByReferralCode } from '../user/operations.ts';
import { ReferredUser, referredUserStateProvider } from './referredUser.ts';

/** Whose code this is. Fails when nobody has it, and when nobody answers. */
export async function lookUpReferralCode(ref: Reader, code: string): Promise<ReferredUser> {
  const { id, username } = await ref.read(apiProvider).send(UserByReferralCode, { code });
  return ReferredUser({
    referralCode: code,
    referredUser: username ?? '',
    referredUserID: id,
    enableReferral: true,
    status: 'valid',
  });
}

/** Finds out who has brought this installation, when a code came with it. Never fails. */
export async function findReferrer(ref: Writer): Promise<void> {
  const friend = ref.notifier(referredUserStateProvider);
  const { status, referralCode } = friend.state;
  if (status === 'valid' || referralCode === '') return;
  try {
    friend.state = await lookUpReferralCode(ref, referralCode);
  } catch (error) {
    reportFailure(ref, 'getting referrer user for code', error);
  }
}
