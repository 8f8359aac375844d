import { provider } from '../container/providers.ts';
import type { Reader } from '../container/ref.ts';
import type { Json } from '../models/kit/kinds.ts';
import { takeReadErrors } from '../models/kit/leftOut.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import type { Operation } from './operation.ts';

/** The problems that were reported. A list that is read every minute has the same one each time. */
const reportedProvider = provider('reportedLeftOutProvider', () => new Set<string>(), {
  keepAlive: true,
  belongsTo: 'phone',
});

/** Reads what an operation has answered. What a newer server tells and this version cannot read is reported once. */
export function readAnswer<Answer>(
  ref: Reader,
  { name, root, read }: Operation<never, Answer>,
  data: Json,
): Answer {
  takeReadErrors();
  const answer = read(root === '' ? data : data[root]);
  const reported = ref.read(reportedProvider);
  for (const problem of takeReadErrors()) {
    const key = [name, problem.path.replace(/\d+/g, ''), problem.message].join();
    if (reported.has(key)) continue;
    reported.add(key);
    reportFailure(ref, `reading ${problem.path} of ${name}, which is left out`, problem);
  }
  return answer;
}
