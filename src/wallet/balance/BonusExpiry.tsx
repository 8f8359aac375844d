import { useEffect, useRef } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { trackEvent } from '../../services/analytics/analytics.ts';
import type { Sentence } from '../../services/language/localization.ts';
import { readServerNow, useServerTime } from '../../services/time/clock.ts';
import { useIsSeen } from '../../ui/lists/useIsSeen.ts';
import type { Timeline } from '../../ui/motion/timeline.ts';
import { useTimeline } from '../../ui/motion/useTimeline.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { StillDigits } from '../../ui/text/StillDigits.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { HOUR_MS } from '../../value/moment.ts';
import { toRupees } from '../../value/paise.ts';
import css from './BonusExpiry.module.css';
import { moneyHasMoved } from './moneyEpoch.ts';
import { timeLeft } from './timeLeft.ts';
import { walletStateNotifierProvider } from './walletState.ts';

const flash = (from: `#${string}`, to: `#${string}`) => [
  { from, to, start: 0, end: 500 },
  { from: to, to: from, start: 500, end: 1300 },
];

const HIGHLIGHT: Timeline = {
  textColor: flash('#ffffff', '#f5aa38'),
  timerBackgroundColor: flash('#242b34', '#f5aa38'),
  digitColor: flash('#ffffff', '#0f1922'),
};

/** How long the bonus is still good for. It asks to be read when it comes into view. */
export function BonusExpiry() {
  const container = useContainer();
  const units = useText().plain('kit.timeUnits');
  const end = useProvider(
    walletStateNotifierProvider,
    ({ data }) => data?.walletData.bonusExpiresAt?.epochMilliseconds,
  );
  const left = useServerTime((now) => (end === undefined ? undefined : timeLeft(end, now, units)));
  // The server takes the bonus back then.
  const isOver = end !== undefined && !left;
  useEffect(() => {
    if (isOver) moneyHasMoved(container);
  }, [container, isOver]);
  return left && <Line {...left} />;
}

function Line({ count, text }: { count: string; text: Sentence }) {
  const say = useText();
  const container = useContainer();
  const sight = useRef<HTMLParagraphElement>(null);
  const isSeen = useIsSeen(sight, 1, true);
  const report = () => {
    const wallet = container.read(walletStateNotifierProvider).data?.walletData;
    const end = wallet?.bonusExpiresAt?.epochMilliseconds;
    const hours = end === undefined ? undefined : Math.floor((end - readServerNow(container)) / HOUR_MS);
    const properties = wallet && {
      bonus_balance: toRupees(wallet.bonus),
      day_timer: hours === undefined ? null : Math.floor(hours / 24),
      hour_timer: (hours ?? 0) % 24,
    };
    trackEvent(container, 'bonusExpiration', properties);
  };
  const words = useTimeline<HTMLSpanElement>(HIGHLIGHT, { at: isSeen ? undefined : 0, onFinished: report });
  return (
    <p ref={sight} id="wallet-expiry-section" className={css.line}>
      <Picture name="things/clock.svg" className={css.clock} />
      <span ref={words} className={css.words}>
        {say(
          ...text,
          <b>
            <StillDigits>{count}</StillDigits>
          </b>,
        )}
      </span>
    </p>
  );
}
