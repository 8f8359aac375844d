import { useEffect, useRef } from 'react';
import type { AsyncValue } from '../../container/async.ts';
import { useContainer } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { tryAgain } from '../../services/phone/tryAgain.ts';

/**
 * Loads a list that has failed again by itself, while its page is on top. True from the failure until the list is
 * there, so that what tells of it stays during each attempt.
 */
export function useTryAgain(status: AsyncValue<unknown>['status'], load: () => void): boolean {
  const container = useContainer();
  const failures = useRef(0);
  useEffect(() => {
    if (status === 'error') failures.current += 1;
    if (status === 'data') failures.current = 0;
  }, [status]);
  useWhileOnTop(
    () => (status === 'error' ? tryAgain(container, failures.current, load) : undefined),
    status === 'error',
  );
  return status === 'error' || (status === 'loading' && failures.current > 0);
}
