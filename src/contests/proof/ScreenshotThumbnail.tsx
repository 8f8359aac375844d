import { memo, useEffect, useRef, useState } from 'react';
import type { UserTelemetry } from '../../models/gameSession.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { killsOn, pictureAddress } from './guardianImageUrl.ts';
import css from './ScreenshotThumbnail.module.css';

interface ScreenshotThumbnailProps {
  readonly picture: UserTelemetry;
  readonly place: number;
  /** Another number loads it anew. */
  readonly tries: number | undefined;
  readonly isChosen: boolean;
  readonly onChoose: (place: number) => void;
}

/** One of a game's pictures, small. */
export const ScreenshotThumbnail = memo(
  ({ picture, place, tries, isChosen, onChoose }: ScreenshotThumbnailProps) => {
    const say = useText();
    const frame = useRef<HTMLSpanElement>(null);
    const isNear = useIsNear(frame);
    const address = pictureAddress(picture);
    const kills = killsOn(picture);
    return (
      <TrackedTapArea
        label={say.plain('contest.proof.screenshot', place + 1)}
        isPressed={isChosen}
        className={classes(css.thumbnail, isChosen && css.chosen)}
        onTap={() => onChoose(place)}
      >
        <span ref={frame} className={css.frame}>
          {address ? isNear && <Small key={tries} address={address} /> : '⚠️'}
        </span>
        {kills !== undefined && (
          <span className={css.kills}>
            <Picture name="contest/kill_mark.svg" className={css.mark} />
            <b>{kills}</b>
          </span>
        )}
      </TrackedTapArea>
    );
  },
);

function Small({ address }: { address: string }) {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return '⚠️';
  return <img src={address} alt="" draggable={false} decoding="async" onError={() => setHasFailed(true)} />;
}

/** True from the moment on at which it is in sight, or next to what is. */
function useIsNear(target: { readonly current: HTMLElement | null }): boolean {
  const [isNear, setIsNear] = useState(false);
  useEffect(() => {
    const element = target.current!;
    const strip = element.closest('ol');
    const sight = new IntersectionObserver(
      (entries) => {
        if (!entries.some(({ isIntersecting }) => isIntersecting)) return;
        setIsNear(true);
        sight.disconnect();
      },
      { root: strip, rootMargin: `0px ${element.offsetWidth}px` },
    );
    sight.observe(element);
    return () => sight.disconnect();
  }, [target]);
  return isNear;
}
