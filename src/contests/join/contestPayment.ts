import type { Container } from '../../container/container.ts';
import type { FeePayment } from '../../ticket/payEntryFee.ts';
import type { Contest } from '../contest.ts';
import { contestRepositoryProvider } from '../data/contestRepository.ts';
import type { ContestKey } from '../rules/contestKey.ts';
import { deductions, sourceOf } from './joinProperties.ts';

/** The drawer of a contest, for the payment machine. */
export const payerOf = ({ id, configId }: ContestKey): string =>
  id ? `contest ${id}` : `contest configuration ${configId}`;

/** The payment of what is missing for a contest. `latest` tells which of the player's money the fee takes. */
export function contestPayment(container: Container, listed: Contest, latest: Contest): FeePayment {
  const { id, configId = '' } = listed;
  const more = { provider: 'juspay', ...sourceOf(container) };
  const reports = {
    success: { state: 'success', ...deductions(latest), ...more },
    failed: { state: 'failed', ...more },
    canceled: { state: 'cancelled', ...more },
  };
  return {
    payer: payerOf(listed),
    async readMissing() {
      const contests = container.read(contestRepositoryProvider);
      const { fee } = await (id
        ? contests.getCashBattle(id, 1)
        : contests.getContestConfig(configId, { attempts: 1 }));
      return fee.missing;
    },
    report: (status) => (status in reports ? reports[status as keyof typeof reports] : undefined),
  };
}
