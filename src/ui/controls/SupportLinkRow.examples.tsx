/*
 * Shows the support row, which needs no props.
 */
import type { Examples } from '../examples.ts';
import { SupportLinkRow } from './SupportLinkRow.tsx';

export default {
  Support: () => <SupportLinkRow />,
} satisfies Examples;
