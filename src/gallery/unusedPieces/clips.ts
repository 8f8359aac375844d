/**
 * Values for `clip-path`. A share goes from 0 to 1 and may be a variable that a timeline writes:
 * `clipPath: centreReveal('var(--boxSize)')`. Lengths are CSS lengths.
 */
type Share = number | `var(--${string})`;

/** Leans at the left edge. */
export const slanted = 'polygon(12% 0, 100% 0, 100% 100%, 0 100%)';

/** A band around the middle that opens to both sides: 0 hides all, 1 shows all. */
export const centreReveal = (share: Share): string => `inset(0 calc(50% * (1 - ${share})))`;

/** A strip of this width that starts at a share of the width and ends at the right edge at the latest. */
export const verticalSweep = (start: Share, width: string): string =>
  `inset(0 max(0%, 100% - 100% * ${start} - ${width}) 0 calc(100% * ${start}))`;

/** Only what lies around the middle. */
export const centreBand = 'inset(0 15% 0 35%)';

/** A band of this height that slides from the top to the bottom edge. */
export const horizontalSweep = (share: Share, height: string): string =>
  `inset(clamp(0%, (100% - ${height}) * ${share}, 100%) 0 clamp(0%, 100% - 100% * ${share}, 100%))`;

/** A box with its `bevel` below and to the right. */
export const withBevel =
  'polygon(0 0, 0 100%, calc(3.5 * var(--px)) calc(100% + 3.5 * var(--px)), calc(100% + 3.5 * var(--px)) calc(100% + 3.5 * var(--px)), calc(100% + 3.5 * var(--px)) calc(3.5 * var(--px)), 100% 0)';
