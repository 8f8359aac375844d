/*
 * Opens a bottom sheet that explains why the wanted contest cannot be joined next to one the
 * player is already in. The conflict answer is spread into the sheet's content, which shows the
 * player's own contest, the reason in words, and a recommended contest if there is one. The
 * recommended one follows news and the server's clock, so it can vanish while the sheet is open.
 * The promise that is returned is the one `warnBeforeJoining` awaits.
 */
import type { Container } from '../../container/container.ts';
import { useServerTime } from '../../services/time/clock.ts';
import { useJoinLayer } from '../../ticket/joinLayers.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { epochOf } from '../../value/moment.ts';
import { ContestCard } from '../card/ContestCard.tsx';
import { StartTime } from '../card/StartTime.tsx';
import type { Contest } from '../contest.ts';
import type { ConflictingContestAndRecommendedContest } from '../contestAnswers.ts';
import { useNewest } from '../data/useNewest.ts';
import { mapArt, mapName, mapOf } from '../rules/maps.ts';
import { isFilling } from '../rules/phases.ts';
import { prizePool } from '../rules/prizes.ts';
import css from './showConflict.module.css';

/** Shows the player's contest that stands in the way of the wanted one, and another that they can join instead. */
export const showConflict = (
  container: Container,
  wanted: Contest,
  conflict: ConflictingContestAndRecommendedContest,
): Promise<void> =>
  showAppBottomSheet(
    container,
    (sheet) => <Conflict wanted={wanted} {...conflict} onClose={() => sheet.close()} />,
    { figure: <Picture name="contest/torn.svg" className={css.figure} /> },
  );

/**
 * The answer's own fields arrive as props beside the wanted contest, so either contest in it may
 * be absent and its part is then left out.
 */
interface ConflictProps extends ConflictingContestAndRecommendedContest {
  readonly wanted: Contest;
  readonly onClose: () => void;
}

function Conflict({
  wanted,
  conflictReason,
  conflictingContest,
  recommendedContest,
  onClose,
}: ConflictProps) {
  const say = useText();
  // Makes the sheet one of the join layers, which `showJoinDrawer` closes before it opens a drawer
  // for another contest, such as the recommended one.
  useJoinLayer(onClose);
  // The reason picks both the sentence and the words on the button. With 'tier' the button names
  // the wanted contest's start time, as the times are what clash; if that contest has no start, or
  // the reason is another, it names the map instead.
  return (
    <section className={css.sheet}>
      <h2 className={text.title}>{say('joinDrawer.youAreIn')}</h2>
      {conflictingContest && <OwnContest contest={conflictingContest} />}
      <p className={classes(text.small, text.soft)}>
        {say(conflictReason === 'tier' ? 'joinDrawer.otherTiers' : 'joinDrawer.otherMap')}
      </p>
      {recommendedContest && <Alternative contest={recommendedContest} />}
      {/* Stands where the drawer has its key, for a finger that taps on. */}
      <div className={css.foot}>
        <OutlinedButton kind="plain" width="wide" onTap={onClose}>
          {say(
            'joinDrawer.stayWith',
            conflictReason === 'tier' && wanted.startsAt ? (
              <StartTime key="start" startsAt={wanted.startsAt} />
            ) : (
              mapName(mapOf(wanted))
            ),
          )}
        </OutlinedButton>
      </div>
    </section>
  );
}

/** Disappears once the contest has begun. */
function Alternative({ contest: listed }: { contest: Contest }) {
  const say = useText();
  // The contest in the answer is as old as the answer, so the newest known state is used both for
  // the check below and for the card.
  const contest = useNewest(listed);
  const { startsAt } = contest;
  // Without a start time only the filling phase counts. With a start at 12:00:00 the card still
  // shows at 11:59:59 and is gone at 12:00:00 exactly, because the comparison is strict.
  const isAhead = useServerTime((now) => isFilling(contest) && (!startsAt || now < epochOf(startsAt)));
  // The heading goes together with the card, so no title is left over an empty place.
  if (!isAhead) return null;
  return (
    <>
      <h2 className={classes(text.title, css.instead)}>{say('joinDrawer.joinInstead')}</h2>
      <ContestCard contest={contest} />
    </>
  );
}

/**
 * One line about the contest the player is in: map, prize pool, and a tag with the start if a
 * start is known.
 */
function OwnContest({ contest }: { contest: Contest }) {
  const map = mapOf(contest);
  return (
    <p className={classes(surface.cut, text.bold, css.own)}>
      <Picture name={mapArt(map).icon} className={css.map} />
      <span>
        {mapName(map)} - <Money amount={prizePool(contest)} />
      </span>
      {contest.startsAt && (
        <Tag>
          <Picture name="things/clock.svg" className={css.clock} />
          <StartTime startsAt={contest.startsAt} />
        </Tag>
      )}
    </p>
  );
}
