import type { RefObject } from 'react';
import { useServerTime } from '../../services/time/clock.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { StartTime } from '../card/StartTime.tsx';
import type { Contest } from '../contest.ts';
import { HowToPlayKey } from '../howToPlay/HowToPlayKey.tsx';
import { NotificationPermissionButton } from '../notices/NotificationPermissionButton.tsx';
import { contestView } from '../rules/contestView.ts';
import { mapName, mapOf } from '../rules/maps.ts';
import { isOver } from '../rules/phases.ts';
import css from './HostedHeader.module.css';
import { StallHead } from './StallHead.tsx';

/** The badge of each banner, where it is another one here. */
const BADGES = {
  live: ['live', 'contest.banner.live'],
  review: ['red', 'contest.banner.review'],
  done: ['green', 'custom.ended'],
  cancelled: ['red', 'contest.banner.cancelled'],
  disqualified: ['red', 'contest.banner.disqualified'],
} as const;

interface HostedHeaderProps {
  readonly contest: Contest;
  readonly view: RefObject<HTMLElement | null>;
  /** Home's own contests do not tell what they are called and whose they are. */
  readonly isLoading: boolean;
}

/**
 * A no-break space, because an ordinary one would collapse and leave the line without height. The
 * page below would then jump once the words arrive.
 */
const NOT_KNOWN_YET = '\u00a0';

/** The head of a tournament that a player has made: its name, when and where, and whose it is. */
export function HostedHeader({ contest, view, isLoading }: HostedHeaderProps) {
  const say = useText();
  const { name, startsAt, creator } = contest;
  // Either may be missing. Without `banner` there is no badge, and without `startLine` no start is
  // told, even if `startsAt` is set.
  const { banner, startLine } = contestView(contest);
  // A missing creator means "not yet" while loading, but "nobody to name" afterwards. Then the
  // general words for the name and for "someone" step in where these are empty.
  const isKnown = creator !== null || !isLoading;
  // Matters when `startLine` is not 'time'. A start at 18:00 is told by `StartTime` until then,
  // and from 18:00 sharp, when the two are equal, by the sentence that it has started.
  const isAhead = useServerTime((now) => startsAt !== null && startsAt.epochMilliseconds > now);
  return (
    <StallHead
      title={isKnown ? markWords(name || say.plain('contest.customName')) : NOT_KNOWN_YET}
      stall="custom/stall_host.svg"
      height={234}
      view={view}
      action={
        <>
          {contest.entry && <NotificationPermissionButton />}
          {!isOver(contest) && <HowToPlayKey contest={contest} />}
        </>
      }
    >
      <p className={css.facts}>
        {banner && <Tag kind={BADGES[banner][0]}>{say(BADGES[banner][1])}</Tag>}
        {startsAt && startLine && (
          <Tag>
            <Picture name="things/clock.svg" className={css.clock} />
            {startLine === 'time' || isAhead ? (
              <StartTime startsAt={startsAt} />
            ) : (
              say('custom.started', formatDate(startsAt, 'hh:mm a', say.plain))
            )}
          </Tag>
        )}
        <Tag>{mapName(mapOf(contest)).toUpperCase()}</Tag>
      </p>
      <p className={classes(text.small, text.inked)}>
        {isKnown
          ? markWords(say.plain('custom.createdBy', creator?.username || say.plain('custom.someone')))
          : NOT_KNOWN_YET}
      </p>
    </StallHead>
  );
}
