import { useEffect, useState } from 'react';
import { apiProvider } from '../../api/client.ts';
import { isRefusal } from '../../api/failures.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily } from '../../container/providers.ts';
import type { Contest } from '../../contests/contest.ts';
import { codeOf } from '../../contests/rules/privateCode.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { getCashBattleByPrivateCode } from '../operations.ts';

class JoinCustomContestNotifier extends AsyncNotifier<Contest, { readonly code: string }> {
  build(): Promise<Contest> {
    return this.#find();
  }

  retry = () => this.load(() => this.#find());

  async #find(): Promise<Contest> {
    try {
      return await this.ref
        .read(apiProvider)
        .send(getCashBattleByPrivateCode, { privateCode: this.key.code });
    } catch (error) {
      // A wrong code is no error to report.
      if (!isRefusal(error)) reportFailure(this.ref, 'looking up a tournament by its code', error);
      throw error;
    }
  }
}

/** The tournament that a code opens. */
export const joinCustomContestNotifierProvider = asyncNotifierFamily(
  'joinCustomContestNotifierProvider',
  JoinCustomContestNotifier,
);

const CODE_LENGTH = 6;
const TYPING_PAUSE_MS = 300;

/** The code to look up. Undefined while it is too short or the player is typing. */
export function useTypedCode(typed: string): string | undefined {
  const code = codeOf(typed);
  const [settled, setSettled] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSettled(code), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [code]);
  return code.length >= CODE_LENGTH && settled === code ? code : undefined;
}
