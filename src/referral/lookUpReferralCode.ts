import { apiProvider } from '../api/client.ts';
import type { Ref } from '../container/ref.ts';
import { reportFailure } from '../services/errorReporter.ts';
import { ReferredUser, referredUserStateProvider } from '../services/referredUser.ts';
import { UserByReferralCode } from './operations.ts';

/** Whose code this is. Fails when nobody has it, and when nobody answers. */
export async function lookUpReferralCode(ref: Pick<Ref, 'read'>, code: string): Promise<ReferredUser> {
  const { id, username } = await ref.read(apiProvider).send(UserByReferralCode, { code });
  return ReferredUser({
    referralCode: code,
    referredUser: username ?? '',
    referredUserID: id,
    enableReferral: true,
    status: 'valid',
  });
}

/** Who has brought this installation, as far as anybody has said. Never fails. */
export async function loadPlatformReferrerCode(ref: Pick<Ref, 'read'>): Promise<ReferredUser> {
  const known = ref.read(referredUserStateProvider);
  if (known.status === 'valid') return known;
  if (known.referralCode === '') return ReferredUser();
  try {
    return await lookUpReferralCode(ref, known.referralCode);
  } catch (error) {
    reportFailure(ref, 'getting referrer user for code', error);
    return ReferredUser();
  }
}
