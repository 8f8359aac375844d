import type { Container } from '../../container/container.ts';
import { useJoinLayer } from '../../ticket/joinLayers.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ContestCard } from '../card/ContestCard.tsx';
import { StartTime } from '../card/StartTime.tsx';
import type { Contest } from '../contest.ts';
import type { ConflictingContestAndRecommendedContest } from '../contestAnswers.ts';
import { useNewest } from '../data/useNewest.ts';
import { mapArt, mapName, mapOf } from '../rules/maps.ts';
import { prizePool } from '../rules/prizes.ts';
import css from './showConflict.module.css';

/** Shows the player's contest that stands in the way, and one that they can join instead. */
export const showConflict = (
  container: Container,
  conflict: ConflictingContestAndRecommendedContest,
): Promise<void> =>
  showAppBottomSheet(container, (sheet) => <Conflict {...conflict} onClose={() => sheet.close()} />, {
    figure: <Picture name="contest/torn.svg" className={css.figure} />,
  });

type ConflictProps = ConflictingContestAndRecommendedContest & { readonly onClose: () => void };

function Conflict({ conflictReason, conflictingContest, recommendedContest, onClose }: ConflictProps) {
  const say = useText();
  useJoinLayer(onClose);
  return (
    <section className={css.sheet}>
      <h2 className={text.title}>{say('joinDrawer.youAreIn')}</h2>
      {conflictingContest && <OwnContest contest={conflictingContest} />}
      <p className={classes(text.small, text.soft)}>
        {say(conflictReason === 'tier' ? 'joinDrawer.otherTiers' : 'joinDrawer.otherMap')}
      </p>
      {recommendedContest && (
        <>
          <h2 className={classes(text.title, css.instead)}>{say('joinDrawer.joinInstead')}</h2>
          <Alternative contest={recommendedContest} />
        </>
      )}
    </section>
  );
}

const Alternative = ({ contest }: { contest: Contest }) => <ContestCard contest={useNewest(contest)} />;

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
