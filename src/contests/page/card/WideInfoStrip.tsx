/*
 * Draws the strip below the wide card in one of three forms, as the contest's view names it. A
 * contest to come gets the general strip without its fee, and a live one gets its start, prize
 * pool and number of players. The form for a review loads the disqualified users through a
 * provider, so it also has to cope with loading and failure. The live and review forms share one
 * element for the count at the end.
 */
import type { ReactNode } from 'react';
import { useProvider } from '../../../container/react.ts';
import { Picture, type PictureName } from '../../../ui/pictures/Picture.tsx';
import { formatDate } from '../../../ui/text/formatDate.ts';
import { Money } from '../../../ui/text/Money.tsx';
import { useText } from '../../../ui/text/useText.tsx';
import { InfoStrip } from '../../card/InfoStrip.tsx';
import type { Contest } from '../../contest.ts';
import { DisqualifiedTicker } from '../../fairPlay/DisqualifiedTicker.tsx';
import { getDQUserForContestProvider } from '../../fairPlay/disqualifiedUsers.ts';
import { contestView } from '../../rules/contestView.ts';
import { prizePool } from '../../rules/prizes.ts';
import css from './WideContestCard.module.css';

/** The facts under the wide card. */
export function WideInfoStrip({ contest }: { contest: Contest }) {
  const { wideStrip } = contestView(contest);
  // Returned early because this form brings its own strip element, and draws none at all if its
  // data fails to load. Inside the common element below, a failure would leave an empty bar.
  if (wideStrip === 'review') return <Disqualified contest={contest} />;
  return (
    <div className={css.strip}>
      {wideStrip === 'toCome' && <InfoStrip contest={contest} hasFee={false} hasPlaces />}
      {wideStrip === 'live' && <LiveFacts contest={contest} />}
    </div>
  );
}

function LiveFacts({ contest }: { contest: Contest }) {
  const say = useText();
  const { startsAt, isScheduled, isPractice, format, joined } = contest;
  // The start time needs three things at once: it is known, the contest is not scheduled, and the
  // format is a timed race. The dot belongs to it, so both vanish together and the line does not
  // open with a separator.
  return (
    <>
      {startsAt && !isScheduled && format === 'timedRace' && (
        <>
          <span>{say('contest.startedAt', formatDate(startsAt, 'hh:mm a', say.plain))}</span>
          <i className={css.dot} />
        </>
      )}
      <span>
        {isPractice ? (
          say('contest.training')
        ) : (
          <>
            {say('prizePool')} <Money amount={prizePool(contest)} />
          </>
        )}
      </span>
      <CountAtEnd label={say.plain('contest.players')}>{joined}</CountAtEnd>
    </>
  );
}

function Disqualified({ contest }: { contest: Contest }) {
  const say = useText();
  const { status, data } = useProvider(getDQUserForContestProvider({ id: contest.id }));
  // An error after data has arrived keeps the strip, because the earlier data can still be shown.
  if (!data && status === 'error') return null;
  // While the data loads the count is 0, so the ticker stands alone and no number appears until
  // there is somebody to count.
  const count = data?.length ?? 0;
  return (
    <div className={css.strip}>
      <DisqualifiedTicker contest={contest} />
      {count > 0 && (
        <CountAtEnd label={say.plain('contest.disqualified')} sign="things/ban.svg">
          {count}
        </CountAtEnd>
      )}
    </div>
  );
}

interface CountProps {
  readonly label: string;
  readonly sign?: PictureName;
  readonly children: ReactNode;
}

/**
 * The label goes to the picture, as the number alone would not say what it counts. Live facts keep
 * the default sign for players; the review replaces it with the ban sign.
 */
const CountAtEnd = ({ label, sign = 'things/friends.svg', children }: CountProps) => (
  <span className={css.atEnd}>
    <Picture name={sign} label={label} className={css.sign} />
    {children}
  </span>
);
