import type { ReactNode } from 'react';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import { formatDate } from '../../../ui/text/formatDate.ts';
import { Money } from '../../../ui/text/Money.tsx';
import { useText } from '../../../ui/text/useText.tsx';
import { InfoStrip } from '../../card/InfoStrip.tsx';
import type { Contest } from '../../contest.ts';
import { contestView } from '../../rules/contestView.ts';
import { maxPrizePool, sumOf } from '../../rules/prizes.ts';
import css from './WideContestCard.module.css';

/** The facts under the wide card. */
export function WideInfoStrip({ contest }: { contest: Contest }) {
  const { wideStrip } = contestView(contest);
  return (
    <div className={css.strip}>
      {wideStrip === 'toCome' && <InfoStrip contest={contest} hasFee={false} />}
      {wideStrip === 'live' && <LiveFacts contest={contest} />}
      {wideStrip === 'review' && <LiveFacts contest={contest} />}
    </div>
  );
}

function LiveFacts({ contest }: { contest: Contest }) {
  const say = useText();
  const { startsAt, isScheduled, isPractice, format, mode, prizes, joined } = contest;
  const pool = mode === 'userCreated' ? sumOf(prizes.current) : maxPrizePool(prizes);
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
            {say('prizePool')} <Money amount={pool} />
          </>
        )}
      </span>
      <Far label={say.plain('contest.players')}>{joined}</Far>
    </>
  );
}

const Far = ({ label, children }: { label: string; children: ReactNode }) => (
  <span className={css.far}>
    <Picture name="things/friends.svg" label={label} className={css.sign} />
    {children}
  </span>
);
