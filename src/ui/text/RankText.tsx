import { OrdinalText } from './OrdinalText.tsx';

/** "21st", or a dash for a rank that is not known yet. */
export const RankText = ({ rank }: { readonly rank: number }) =>
  rank > 0 ? <OrdinalText number={rank} /> : '–';
