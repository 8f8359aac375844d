import { Tag } from '../../ui/boards/Tag.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import { type Banner, contestView } from '../rules/contestView.ts';

/** The banner's colour, and which time stands beside it. */
const BANNERS = {
  live: { kind: 'live', time: 'startsAt' },
  review: { kind: 'red', time: 'startsAt' },
  done: { kind: 'green', time: 'endsAt' },
  cancelled: { kind: 'grey', time: 'startsAt' },
  disqualified: { kind: 'red', time: 'startsAt' },
} as const satisfies Record<Banner, object>;

interface BannerProps {
  readonly contest: Contest;
  /** The time gets a plate of its own, to be legible. */
  readonly isOnPicture?: boolean;
}

/** How far a contest is, in one word. Before its start there is none. */
export function StateTag({ contest }: { contest: Contest }) {
  const say = useText();
  const { banner } = contestView(contest);
  return banner && <Tag kind={BANNERS[banner].kind}>{say(`contest.banner.${banner}`)}</Tag>;
}

/** Says that a contest runs, is checked or is over. Before its start there is none. */
export function ContestStatusBanner({ contest, isOnPicture }: BannerProps) {
  const say = useText();
  const { banner } = contestView(contest);
  if (!banner) return null;
  const { time } = BANNERS[banner];
  const moment = contest[time];
  const isRunning = banner === 'live' || banner === 'review';
  const date =
    moment &&
    (isRunning
      ? say('contest.startedAt', formatDate(moment, 'hh:mm a', say.plain))
      : formatDate(moment, 'dd-MM-yy | hh:mm a', say.plain));
  return (
    <>
      <StateTag contest={contest} />
      {date && (isOnPicture ? <Tag>{date}</Tag> : <span className={text.small}>{date}</span>)}
    </>
  );
}
