/*
 * Stacks what a host needs above their own tournament: the earnings, the code to share and the
 * prompt to join. The rules in mayJoin.ts decide which parts show, and the join notifier hides the
 * prompt while a join is running. The earnings badge has no condition and is drawn each time.
 */
import { useContainer, useProvider } from '../../container/react.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { CopyBubble } from '../../ui/hints/CopyBubble.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { MarkupText } from '../../ui/text/MarkupText.tsx';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { EntryFeeButton } from '../card/EntryFeeButton.tsx';
import type { Contest } from '../contest.ts';
import { isJoining, joinNotifierProvider } from '../join/join.ts';
import { mayJoin, whyNotJoin } from '../rules/mayJoin.ts';
import { showContestShareSheet } from '../share/showContestShareSheet.tsx';
import css from './HostBoard.module.css';
import { useHostEarnings } from './hostEarnings.ts';

interface HostProps {
  readonly contest: Contest;
}

/** What a host reads above their own tournament: what they get, the code to pass on, and the way to join it. */
export function HostBoard({ contest }: HostProps) {
  // Watched for this one contest. While the host's own join is on its way the prompt goes, even if
  // mayJoin still allows it, so the fee button cannot be tapped again from here.
  const isOnTheWay = useProvider(joinNotifierProvider(contest), isJoining);
  return (
    <div className={css.counter}>
      <Board>
        <CreatorEarnBadge contest={contest} />
        {!whyNotJoin(contest) && <ShareCodeCard contest={contest} />}
      </Board>
      {mayJoin(contest) && !isOnTheWay && <CreatorJoinPrompt contest={contest} />}
    </div>
  );
}

function CreatorEarnBadge({ contest }: HostProps) {
  const say = useText();
  // Follows the number of players who have joined, not the number of places: at a fee of ₹30 with
  // 100 places and a cut of 0.2, one player brings ₹3.
  const earned = useHostEarnings(contest);
  return (
    <p className={classes(surface.inset, css.earns)}>
      <span>{say('custom.earnBadge')}</span>
      <span>
        {say('custom.youWillGet')} <Money amount={earned} />
      </span>
    </p>
  );
}

/**
 * Drawn only while whyNotJoin gives no reason, so the code is not offered once others could not
 * use it. The container is taken by a hook while rendering, because the tap handler that opens the
 * share sheet runs later, when hooks are not allowed.
 */
function ShareCodeCard({ contest }: HostProps) {
  const say = useText();
  const container = useContainer();
  // A missing code and an empty one both show as two dashes, which is why this is not a check for
  // null alone.
  const code = contest.privateCode || '--';
  return (
    <section className={css.pass}>
      <h2 className={text.head}>{say('custom.shareCode')}</h2>
      <div>
        <div className={classes(surface.well, css.code)}>
          <CopyBubble
            text={code}
            message={say.plain('custom.codeCopied')}
            label={say.plain('custom.copyCode')}
            event="contestCodeCopied"
          >
            {code}
            <Glyph name="copy" />
          </CopyBubble>
        </div>
        <OutlinedButton
          width="text"
          button="contestInviteCodeShare"
          onTap={() => showContestShareSheet(container, contest)}
        >
          {say('invite')}
        </OutlinedButton>
      </div>
    </section>
  );
}

/**
 * Has no check of its own whether the host may join. HostBoard mounts it under that condition, and
 * any other place that uses it must do the same.
 */
const CreatorJoinPrompt = ({ contest }: HostProps) => {
  const say = useText();
  return (
    <Board className={css.seat}>
      <h2 className={text.bold}>
        <MarkupText text={['custom.joinOwn']} highlight={classes(text.small, text.soft)} />
      </h2>
      <div>
        <p>{say('custom.joinOwnNote')}</p>
        <EntryFeeButton contest={contest} />
      </div>
    </Board>
  );
};
