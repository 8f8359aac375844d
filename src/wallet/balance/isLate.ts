import type { MIMO, MIMOState, MIMOType } from '../../models/wallet.ts';
import { DAY_MS, MINUTE_MS } from '../../value/moment.ts';

/** The times that the status sheet promises. */
const USUAL_TIME_MS: Readonly<Record<MIMOType, number>> = {
  deposit: 15 * MINUTE_MS,
  withdrawal: DAY_MS,
};

/** Whether money that is still on its way takes longer than usual. */
export const isLate = (type: MIMOType, since: MIMO['createdAt'], now: number): boolean =>
  since.epochMilliseconds + USUAL_TIME_MS[type] < now;

/** How a record stands by now. The server goes on calling late money "processing". */
export const statusAt = ({ status, type, createdAt }: MIMO, now: number): MIMOState =>
  status === 'processing' && isLate(type, createdAt, now) ? 'longerThanUsual' : status;
