/*
 * Provides the inside of the wide card for each state of a contest. A table at the end pairs the
 * states with components, and all of these fill the same two halves: the left one tells how the
 * player stands or what can be won, the right one what comes next. The facts arrive ready made
 * from the card, so the components here mostly choose and arrange. Exceptions are the joining
 * state, read from a provider, and the start, which is worked out again from the server's time.
 */
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { useProvider } from '../../../container/react.ts';
import { useServerTime } from '../../../services/time/clock.ts';
import { classes } from '../../../ui/classes.ts';
import { Glyph } from '../../../ui/pictures/Glyph.tsx';
import { Picture } from '../../../ui/pictures/Picture.tsx';
import text from '../../../ui/text/text.module.css';
import { useText } from '../../../ui/text/useText.tsx';
import type { CardBodyProps } from '../../card/cardBodies.tsx';
import { EntryFeeButton } from '../../card/EntryFeeButton.tsx';
import { FigureText } from '../../card/FigureText.tsx';
import { PrizeSummary } from '../../card/PrizeSummary.tsx';
import { Sentences } from '../../card/Sentences.tsx';
import type { Contest } from '../../contest.ts';
import type { ContestSlotTypeEnum } from '../../contestSlots.ts';
import { isJoining, joinNotifierProvider } from '../../join/join.ts';
import { type Fact, startFact } from '../../rules/cardFacts.ts';
import type { CardBody } from '../../rules/contestView.ts';
import { mayJoin } from '../../rules/mayJoin.ts';
import { hasWon } from '../../rules/prizes.ts';
import { Checking } from './pageBodies.tsx';
import css from './WideContestCard.module.css';

/**
 * The common props of a card's body, widened by the slot that the fee button needs.
 */
interface WideBodyProps extends CardBodyProps {
  /** The special time or offer under which the contest was opened. */
  readonly slot?: ContestSlotTypeEnum | undefined;
}

/**
 * The right half is drawn even when nothing is given for it, or when a condition yields false.
 * Cancelled and paused contests rely on this and pass the left half alone.
 */
const Halves = ({ left, right }: { left: ReactNode; right?: ReactNode }) => (
  <>
    <div className={css.left}>{left}</div>
    <div className={classes(css.right, text.inked)}>{right}</div>
  </>
);

interface LargeFactProps {
  readonly contest: Contest;
  readonly fact: Fact;
  /** Stands before the label. */
  readonly sign?: ReactNode;
  /** Of the figure. */
  readonly className?: string | undefined;
}

/** A label, and large below it the figure. */
function LargeFact({ contest, fact: { label, figure }, sign, className }: LargeFactProps) {
  // The label is a list of arguments for the text function, hence the spread. A fact without a
  // figure shows its label alone, with no empty large line below.
  const say = useText();
  return (
    <>
      <span className={css.word}>
        {sign}
        {say(...label)}
      </span>
      {figure && (
        <b className={css.large}>
          <span className={className}>
            <FigureText contest={contest} figure={figure} />
          </span>
        </b>
      )}
    </>
  );
}

/**
 * The mood becomes part of the file name, so a new mood needs a picture of that name as well as a
 * place in the type.
 */
const Portrait = ({ mood }: { mood: 'proud' | 'joy' | 'sad' }) => (
  <Picture name={`people/ravi_${mood}.svg`} className={css.portrait} />
);

/**
 * The fee button needs both conditions: the contest may be joined, and no joining is in progress.
 * Hiding it meanwhile keeps a second tap from starting the same thing again. The prize summary
 * stays in place either way.
 */
function Joinable({ contest, slot }: WideBodyProps) {
  const isOnTheWay = useProvider(joinNotifierProvider(contest), isJoining);
  return (
    <Halves
      left={<PrizeSummary contest={contest} />}
      right={mayJoin(contest) && !isOnTheWay && <EntryFeeButton contest={contest} slot={slot} />}
    />
  );
}

/**
 * The same left half as for joining, but the right half tells of the start instead of offering a
 * button.
 */
const Lobby = ({ contest }: WideBodyProps) => (
  <Halves left={<PrizeSummary contest={contest} />} right={<Start contest={contest} />} />
);

function Start({ contest }: { readonly contest: Contest }) {
  // The fact depends on the current time, so it can change from a start time to a countdown
  // without any change to the contest.
  const start = useServerTime((now) => startFact(contest, 'wide', now));
  // A start time gets a style of its own; other figures, such as a countdown, keep the plain large
  // style.
  const className = start?.figure?.kind === 'startTime' ? css.when : undefined;
  // Without a fact about the start there is nothing to draw, and the right half stays empty.
  return start && <LargeFact contest={contest} fact={start} className={className} />;
}

/** How the player stands; onlookers see the prize pool. */
function Standing({ contest, facts }: WideBodyProps) {
  const say = useText();
  // Below this line there is an entry, so the portrait and the standing are shown to participants
  // alone.
  if (!contest.entry) return <PrizeSummary contest={contest} />;
  // A term and its description need one common key, which the short form of a fragment cannot
  // carry. The key is the first part of the label, so two facts of one standing must not share it.
  // A rank keeps the normal colour, and other figures are green.
  return (
    <>
      <Portrait mood="proud" />
      <dl className={css.facts}>
        {facts.standing.map(({ label, figure }) => (
          <Fragment key={label[0]}>
            <dt>{say(...label)}</dt>
            <dd className={figure?.kind === 'rank' ? undefined : text.green}>
              <FigureText contest={contest} figure={figure} />
            </dd>
          </Fragment>
        ))}
      </dl>
    </>
  );
}

const Sand = () => <Picture name="things/sand.svg" className={css.sand} />;

/**
 * A live contest without a main fact leaves the right half empty, while the standing remains.
 */
const Live = ({ contest, facts }: WideBodyProps) => (
  <Halves
    left={<Standing contest={contest} facts={facts} />}
    right={facts.main && <LargeFact contest={contest} fact={facts.main} sign={<Sand />} />}
  />
);

/**
 * The sentences come first, and below them either the note on deducted points or the animation of
 * a search, whichever the shared checking component picks from the entry.
 */
const InReview = ({ contest, facts }: WideBodyProps) => (
  <Halves
    left={<Standing contest={contest} facts={facts} />}
    right={
      <>
        <Sentences sentences={facts.sentences} first={css.word} />
        <Checking contest={contest} />
      </>
    }
  />
);

/**
 * Translates the kinds of feats into names of glyphs. The fixed literal types let the compiler
 * check these names, and a new kind of feat needs a line here.
 */
const FEATS = { kills: 'aim', top: 'topTen', first: 'first' } as const;

/**
 * Participants see a portrait, glad or sad by whether they have won, then their standing, their
 * feats and the sentences. For onlookers the sentences are all there is on the left, so the first
 * one takes the style of a title.
 */
function Finished({ contest, facts }: WideBodyProps) {
  const say = useText();
  // An empty list of feats draws no paragraph, and a missing main fact no figure at the right. A
  // feat shows just a glyph and a number, so its spoken label joins both, as in "Kills: 18" for a
  // label that reads "Kills".
  const { sentences, standing, feats, main } = facts;
  return (
    <Halves
      left={
        contest.entry ? (
          <>
            <Portrait mood={hasWon(contest) ? 'joy' : 'sad'} />
            <div className={css.result}>
              {standing.map(({ label, figure }) => (
                <p key={label[0]}>
                  <span className={css.label}>{say(...label)}</span>{' '}
                  <FigureText contest={contest} figure={figure} />
                </p>
              ))}
              {feats.length > 0 && (
                <p className={css.feats}>
                  {feats.map(({ kind, label, count }) => (
                    <span key={kind} role="img" aria-label={`${say.plain(...label)}: ${count}`}>
                      <Glyph name={FEATS[kind]} />
                      {count}
                    </span>
                  ))}
                </p>
              )}
              <Sentences sentences={sentences} first={css.better} />
            </div>
          </>
        ) : (
          <Sentences sentences={sentences} first={text.title} />
        )
      }
      right={main && <LargeFact contest={contest} fact={main} className={text.green} />}
    />
  );
}

/**
 * The first sentence serves as the title and the others explain it; there is no portrait, whether
 * or not the viewer had joined.
 */
const Cancelled = ({ facts }: WideBodyProps) => (
  <Halves
    left={
      <div className={css.result}>
        <Sentences sentences={facts.sentences} first={text.title} others={css.better} />
      </div>
    }
  />
);

/**
 * Differs from a cancelled contest in its tone: the first sentence is no title, and the later ones
 * are softer still.
 */
const Paused = ({ facts }: WideBodyProps) => (
  <Halves
    left={
      <div className={css.result}>
        <Sentences sentences={facts.sentences} first={css.better} others={classes(css.better, text.soft)} />
      </div>
    }
  />
);

/**
 * Draws the sad picture directly instead of through the portrait component, which has no way to
 * ask for grey.
 */
const FairPlay = ({ contest, facts }: WideBodyProps) => (
  <Halves
    left={
      <>
        <Picture name="people/ravi_sad.svg" grey className={css.portrait} />
        <Sentences sentences={facts.sentences} first={css.better} />
      </>
    }
    right={facts.main && <LargeFact contest={contest} fact={facts.main} />}
  />
);

/** How the wide card lays out its facts, by the table of states. */
export const wideBodies: Readonly<Record<CardBody, ComponentType<WideBodyProps>>> = {
  joinable: Joinable,
  filled: Lobby,
  live: Live,
  review: InReview,
  done: Finished,
  cancelled: Cancelled,
  disqualified: FairPlay,
  paused: Paused,
};
