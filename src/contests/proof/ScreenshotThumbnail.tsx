/*
 * Draws one picture of a game as a small button with its kill count. The image has no source at
 * first, only its address in a data attribute for the hook to use. Since it is memoised, another
 * choice redraws just the thumbnails whose `isChosen` changes, as long as `onChoose` stays the
 * same function.
 */
import { memo } from 'react';
import type { UserTelemetry } from '../../models/gameSession.ts';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { killsOn, pictureAddress } from './guardianImageUrl.ts';
import css from './ScreenshotThumbnail.module.css';

interface ScreenshotThumbnailProps {
  readonly picture: UserTelemetry;
  readonly place: number;
  /** Another number loads it anew. */
  readonly tries: number;
  readonly isChosen: boolean;
  readonly onChoose: (place: number) => void;
}

/** One of a game's pictures, small. It is fetched by `useNearThumbnails`. */
export const ScreenshotThumbnail = memo(
  ({ picture, place, tries, isChosen, onChoose }: ScreenshotThumbnailProps) => {
    const say = useText();
    // Without an address the button is still drawn with an empty frame, so the strip keeps one
    // item for each place.
    const address = pictureAddress(picture);
    const kills = killsOn(picture);
    return (
      <TrackedTapArea
        label={say.plain('contest.proof.screenshot', place + 1)}
        isPressed={isChosen}
        className={classes(css.thumbnail, isChosen && css.chosen)}
        onTap={() => onChoose(place)}
      >
        <span className={css.frame}>
          {address && (
            <img
              key={tries}
              data-address={address}
              alt=""
              draggable={false}
              decoding="async"
              onError={({ currentTarget }) => {
                // Hides this very element and keeps no state, so the new element that another
                // `tries` brings is visible again.
                currentTarget.hidden = true;
              }}
            />
          )}
        </span>
        {kills !== undefined && <b className={css.kills}>{kills}</b>}
      </TrackedTapArea>
    );
  },
);
