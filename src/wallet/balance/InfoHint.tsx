import type { ReactNode } from 'react';
import type { AnalyticsButton } from '../../services/analytics/analyticsNames.ts';
import { TapTooltip } from '../../ui/hints/TapTooltip.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { useText } from '../../ui/text/useText.tsx';
import css from './InfoHint.module.css';

interface InfoHintProps {
  /** What it explains. */
  readonly label: string;
  readonly button?: AnalyticsButton;
  readonly children: ReactNode;
}

/** An info sign that explains what it stands beside. */
export function InfoHint({ label, button, children }: InfoHintProps) {
  const say = useText();
  return (
    <TapTooltip
      label={say.plain('walletScreen.about', label)}
      button={button}
      content={<span className={css.words}>{children}</span>}
      side="below"
      fill="var(--board)"
      line="var(--edge)"
      className={css.sign}
    >
      <Glyph name="info" />
    </TapTooltip>
  );
}
