import type { AnalyticsButton } from '../../services/analytics/analyticsNames.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { MarkupText, type TextStyle } from '../../ui/text/MarkupText.tsx';

interface TrackedMarkupLinkProps {
  readonly text: string;
  readonly button: AnalyticsButton;
  readonly onTap: () => void;
  readonly className?: string;
  readonly highlights?: readonly (TextStyle | undefined)[];
}

/** A label that is one link. Emphasised words look like the rest unless `highlights` says otherwise. */
export const TrackedMarkupLink = ({ text, button, onTap, className, highlights }: TrackedMarkupLinkProps) => (
  <TrackedTapArea hasText button={button} onTap={onTap}>
    <MarkupText text={text} className={className} highlight="" highlights={highlights ?? []} />
  </TrackedTapArea>
);
