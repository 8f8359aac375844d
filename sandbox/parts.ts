import { accountsPart } from './accounts/part.ts';
import { boards } from './chessBoards.ts';
import { contestsPart } from './contests/part.ts';
import { customPart } from './custom/part.ts';
import { fairPlayPart } from './fairPlay/part.ts';
import { featuresPart } from './features.ts';
import { ledgerPart } from './ledger/part.ts';
import { offersPart } from './offers/part.ts';
import type { Part } from './part.ts';
import { pushPart } from './push/part.ts';
import { referralPart } from './referral/part.ts';
import { rewardsPart } from './rewards/part.ts';
import { staffPart } from './staff/part.ts';
import { statistics } from './statistics.ts';
import { twistPart } from './twist/part.ts';
import { versionsPart } from './versions/part.ts';

/** All parts of the world behind "/query". */
export const parts: readonly Part[] = [
  statistics,
  boards,
  accountsPart,
  featuresPart,
  ledgerPart,
  contestsPart,
  fairPlayPart,
  customPart,
  rewardsPart,
  referralPart,
  twistPart,
  staffPart,
  pushPart,
  versionsPart,
  offersPart,
];
