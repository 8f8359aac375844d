import { useEffect, useState } from 'react';
import { apiProvider } from '../../api/client.ts';
import { isRefusal } from '../../api/failures.ts';
import { loaded } from '../../container/async.ts';
import { AsyncNotifier } from '../../container/notifier.ts';
import { asyncNotifierFamily } from '../../container/providers.ts';
import type { Contest } from '../../contests/contest.ts';
import { contestNewsProvider } from '../../contests/data/contestNews.ts';
import { codeOf } from '../../contests/rules/privateCode.ts';
import { reportFailure } from '../../services/log/errorReporter.ts';
import { getCashBattleByPrivateCode } from '../operations.ts';

class JoinCustomContestNotifier extends AsyncNotifier<Contest, { readonly code: string }> {
  build(): Promise<Contest> {
    return this.#find();
  }

  retry = () => this.load(() => this.#find());

  /** What is shown stays until there is an answer, and if there is none. */
  reload = async (): Promise<void> => {
    const isCurrent = this.begin();
    const contest = await this.#find().catch(() => undefined);
    if (contest && isCurrent()) this.state = loaded(contest);
  };

  async #find(): Promise<Contest> {
    try {
      const api = this.ref.read(apiProvider);
      return await this.ref.read(contestNewsProvider).learn(
        () => api.send(getCashBattleByPrivateCode, { privateCode: this.key.code }),
        (contest) => [contest],
      );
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
