/*
 * Draws the top line of a contest's card from what `contestView` says about the contest. A banner
 * takes the whole line; a paused contest leaves it empty; otherwise the map's chip stands there,
 * joined by the tags that fit the contest's mode and state.
 */
import { Tag } from '../../ui/boards/Tag.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import type { Contest } from '../contest.ts';
import { contestView } from '../rules/contestView.ts';
import { mapArt, mapName, mapOf } from '../rules/maps.ts';
import css from './ContestCard.module.css';
import type { CardArt } from './ContestCard.tsx';
import { ContestStatusBanner } from './ContestStatusBanner.tsx';
import { MegaTag } from './MegaTag.tsx';
import { StartTime } from './StartTime.tsx';
import { WaitingStatusLine } from './WaitingStatusLine.tsx';

/** The upper line of a card: which map and when it starts, or how far the contest is. */
export function CardHeader({ contest, art }: { contest: Contest; art: CardArt }) {
  const { body, banner } = contestView(contest);
  const { mode, isScheduled, isWeeklyMega } = contest;
  // Tested before `body`, so a contest with a banner shows neither map nor start tag. The time
  // gets its plate only over the whole picture, not over the half or grey one.
  if (banner) {
    return (
      <div className={css.head}>
        <ContestStatusBanner contest={contest} isOnPicture={art === 'whole'} />
      </div>
    );
  }
  if (body === 'paused') return <div className={css.head} />;
  return (
    <div className={css.head}>
      {mode === 'mega' && isScheduled && <MegaTag isWeekly={isWeeklyMega} />}
      <MapChip contest={contest} />
      {body === 'filled' && (
        <Tag>
          <WaitingStatusLine contest={contest} />
        </Tag>
      )}
      {contest.startsAt && body === 'joinable' && isScheduled && (
        <Tag>
          <Picture name="things/clock.svg" className={css.sign} />
          <StartTime startsAt={contest.startsAt} />
        </Tag>
      )}
    </div>
  );
}

/**
 * Icon and name come from the same `mapOf` result, so they cannot disagree.
 */
export function MapChip({ contest }: { contest: Contest }) {
  const map = mapOf(contest);
  return (
    <Tag>
      <Picture name={mapArt(map).icon} className={css.map} />
      {mapName(map).toUpperCase()}
    </Tag>
  );
}
