import { Tag } from '../../ui/boards/Tag.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import text from '../../ui/text/text.module.css';
import type { Contest } from '../contest.ts';
import { type Banner, contestView } from '../rules/contestView.ts';

const DATE = 'dd-MM-yy | hh:mm a';

/** What the banner says, and which time stands beside it. */
const BANNERS = {
  live: { label: 'LIVE', kind: 'live', time: 'startsAt', before: 'Started at ', pattern: 'hh:mm a' },
  review: { label: 'REVIEW', kind: 'red', time: 'startsAt', before: 'Started at ', pattern: 'hh:mm a' },
  finished: { label: 'FINISHED', kind: 'green', time: 'endsAt', before: '', pattern: DATE },
  cancelled: { label: 'CANCELLED', kind: 'grey', time: 'startsAt', before: '', pattern: DATE },
  disqualified: { label: 'DISQUALIFIED', kind: 'red', time: 'startsAt', before: '', pattern: DATE },
} as const satisfies Record<Banner, object>;

interface BannerProps {
  readonly contest: Contest;
  /** The time has a plate of its own there. */
  readonly isOnPicture?: boolean;
}

/** Says that a contest runs, is checked or is over. Before its start there is none. */
export function ContestStatusBanner({ contest, isOnPicture }: BannerProps) {
  const { banner } = contestView(contest);
  if (!banner) return null;
  const { label, kind, time, before, pattern } = BANNERS[banner];
  const moment = contest[time];
  const date = moment && before + formatDate(moment, pattern);
  return (
    <>
      <Tag kind={kind}>{label}</Tag>
      {date && (isOnPicture ? <Tag>{date}</Tag> : <span className={text.small}>{date}</span>)}
    </>
  );
}
