import { accountsPart } from './accounts/part.ts';
import { featuresPart } from './features.ts';
import { ledgerPart } from './ledger/part.ts';
import type { Part } from './part.ts';

/** All parts of the world behind "/query". A later part answers before an earlier one. */
export const parts: readonly Part[] = [accountsPart, featuresPart, ledgerPart];
