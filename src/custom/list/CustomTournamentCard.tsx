/*
 * Draws one row of the tournament table and, folded below it, the details. The row does not decide
 * whether it is open: a tap reports its id through onOpen, and isOpen comes back as a prop. Fold
 * keeps the details mounted until the closing animation is over. Details then chooses between a
 * card to join with and a sealed one that asks for the code.
 */
import { type ReactNode, useState } from 'react';
import { CatalogueContestCard } from '../../contests/card/CatalogueContestCard.tsx';
import { ContestCard } from '../../contests/card/ContestCard.tsx';
import type { Contest } from '../../contests/contest.ts';
import { useNeedsCode } from '../../contests/data/privateCode.ts';
import { useIsHost } from '../../contests/data/useIsHost.ts';
import { useNewest } from '../../contests/data/useNewest.ts';
import { CreatorEarningsCard } from '../../contests/host/CreatorEarningsCard.tsx';
import { prizePool } from '../../contests/rules/prizes.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { AfterPaint } from '../../ui/motion/AfterPaint.tsx';
import { Glyph } from '../../ui/pictures/Glyph.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatDate } from '../../ui/text/formatDate.ts';
import { Money } from '../../ui/text/Money.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { TournamentRow } from '../rules/tournamentRows.ts';
import css from './TournamentListSection.module.css';

/** How full it is, in the server's steps. */
const INTERVAL_COLORS = [text.green, text.green, text.amber];

interface CustomTournamentCardProps extends TournamentRow {
  /**
   * Called on each tap, on the open row as well as on a closed one. What a second tap means is
   * settled by whoever builds the rows.
   */
  readonly onOpen: (id: string) => void;
}

/** One row of the list. The open one shows the tournament's card. */
export function CustomTournamentCard({ contest: listed, isOpen, isOdd, onOpen }: CustomTournamentCardProps) {
  // Everything below, the details included, uses this contest and not the listed one, so the row
  // and its open card cannot show different numbers.
  const contest = useNewest(listed);
  const say = useText();
  // The places read '40/100' when 40 have joined, but just '100' when nobody has. The second part
  // tests joined > 0 because React would print a bare 0.
  const { name, creator, isPublic, startsAt, joined, maxPlayers, crowd } = contest;
  // A tournament without a crowd counts as step 0 and is green. Step 2 is amber, and steps from 3
  // on lie past the end of the array and fall back to red.
  const room = INTERVAL_COLORS[crowd?.currentInterval ?? 0] ?? text.red;
  return (
    <div className={classes(css.row, isOdd && css.odd, isOpen && surface.cut, isOpen && css.open)}>
      <TrackedTapArea hasText isOpen={isOpen} className={css.columns} onTap={() => onOpen(contest.id)}>
        <span className={css.cell}>
          <span className={css.name}>{markWords(name || say.plain('custom.unnamed'))}</span>
          <small>
            {markWords(say.plain('custom.createdBy', creator?.username || say.plain('custom.tarvelinUser')))}
          </small>
          {!isPublic && <Tag kind="grey">{say('custom.privateTag')}</Tag>}
        </span>
        <Money amount={prizePool(contest)} />
        <span className={css.cell}>
          {startsAt && (
            <>
              <span>{formatDate(startsAt, 'hh:mma', say.plain)}</span>
              <small>{formatDate(startsAt, 'dd MMM', say.plain)}</small>
            </>
          )}
        </span>
        <span className={text.soft}>
          <b className={room}>{joined || maxPlayers}</b>
          {joined > 0 && `/${maxPlayers}`}
        </span>
        <Glyph name="down" />
      </TrackedTapArea>
      <Fold isOpen={isOpen}>
        <AfterPaint>
          <Details contest={contest} />
        </AfterPaint>
      </Fold>
    </div>
  );
}

/** The card stays until the animation of closing has ended. */
function Fold({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  // A row that starts closed mounts no details, so a long list does not carry a hidden card for
  // each row.
  const [isThere, setIsThere] = useState(isOpen);
  // Set during the render and not in an effect: React then renders again before it paints, and the
  // content is there when the opening animation begins.
  if (isOpen && !isThere) setIsThere(true);
  // When the animation ends, the content takes the state of isOpen: after opening it stays, after
  // closing it goes. In between `inert` keeps taps and focus off a card that is folding away.
  return (
    <div className={css.fold} inert={!isOpen} onTransitionEnd={() => setIsThere(isOpen)}>
      {isThere && <div>{children}</div>}
    </div>
  );
}

function Details({ contest }: { contest: Contest }) {
  const say = useText();
  // Read before the branch, although only one branch uses it, because hooks must run in the same
  // order at every render.
  const isHost = useIsHost(contest);
  // The hook stands in the condition, but it is called at every render, so the order of hooks
  // holds.
  if (!useNeedsCode(contest)) {
    return (
      <>
        <CatalogueContestCard contest={contest} />
        {isHost && <CreatorEarningsCard contest={contest} />}
      </>
    );
  }
  // The card is only a backdrop here. It is inert and hidden from screen readers, so it can be
  // neither tapped nor read out, and the note that a code is required is what remains.
  return (
    <div className={css.sealed}>
      <div inert aria-hidden="true">
        <ContestCard contest={contest} />
      </div>
      <p className={text.inked}>
        <Picture name="custom/hatch.svg" className={css.hatch} />
        <b className={text.title}>{say('custom.codeRequired')}</b>
        <span className={text.bold}>{say('custom.toJoin')}</span>
      </p>
    </div>
  );
}
