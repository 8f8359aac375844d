/*
 * Lays out the body of an own contest's tile, with a table at the end that picks one component for
 * each phase. Waiting works out its own fact from the server's time, while the other bodies draw
 * the facts they are handed in their props. Facts is the common layout: sentences first, then the
 * standing, then the main fact. Checking puts a progress bar under that same layout, and
 * Disqualified keeps nothing but the sentences.
 */
import type { ComponentType } from 'react';
import { useServerTime } from '../../services/time/clock.ts';
import { RankBadge } from '../../ui/boards/RankBadge.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { ContestProgressBar } from '../card/ContestProgressBar.tsx';
import type { CardBodyProps } from '../card/cardBodies.tsx';
import { FigureText } from '../card/FigureText.tsx';
import { Sentences } from '../card/Sentences.tsx';
import { type Fact, startFact } from '../rules/cardFacts.ts';
import type { ContestPhase } from '../rules/contestView.ts';
import css from './ActiveContestCard.module.css';

interface FactProps extends Pick<CardBodyProps, 'contest'> {
  readonly fact: Fact;
}

const Clock = () => <Picture name="things/clock.svg" className={css.sign} />;

function Waiting({ contest }: CardBodyProps) {
  const say = useText();
  // The fact is worked out inside the clock's selector, so the label and the figure can change as
  // time passes without new props.
  const start = useServerTime((now) => startFact(contest, 'tile', now));
  if (!start) return null;
  const { label, figure } = start;
  // With no figure to show, the picture takes its place as the last argument after those of the
  // label.
  if (!figure) {
    return (
      <p className={css.line}>{say(...label, <Picture name="svgs/player.svg" className={css.player} />)}</p>
    );
  }
  // A start time stands still, so it gets neither the clock nor the progress bar that the layout
  // below has.
  if (figure.kind === 'startTime') {
    return (
      <p>
        <span className={classes(text.small, text.soft)}>{say(...label)}</span>
        <br />
        <b className={text.bold}>
          <FigureText contest={contest} figure={figure} />
        </b>
      </p>
    );
  }
  return (
    <div className={css.start}>
      <p className={css.line}>
        {say(
          ...label,
          <span className={css.line}>
            <Clock />
            <FigureText contest={contest} figure={figure} />
          </span>,
        )}
      </p>
      <ContestProgressBar contest={contest} />
    </div>
  );
}

function Standing({ contest, fact: { label, figure } }: FactProps) {
  const say = useText();
  // A rank is drawn as a badge without its label. A rank of 0 gives false here, and React draws
  // nothing for false, whereas a bare 0 would be printed.
  if (figure?.kind === 'rank') return figure.rank > 0 && <RankBadge rank={figure.rank} />;
  return (
    <p>
      <span className={classes(text.small, text.soft)}>{say(...label)}</span>
      <br />
      <FigureText contest={contest} figure={figure} size="mid" />
    </p>
  );
}

function Main({ contest, fact: { label, figure } }: FactProps) {
  const say = useText();
  // Shared by the time left and by the last layout. The branch for money that is no gain builds
  // its own figure, without the middle size.
  const value = <FigureText contest={contest} figure={figure} size="mid" />;
  if (figure?.kind === 'timeLeft') {
    return (
      <p className={css.line}>
        <Clock />
        {say(...label, value)}
      </p>
    );
  }
  // Money that is not a gain stays small and on one line. A gain falls through to the last layout,
  // where it turns green and gets an exclamation mark.
  if (figure?.kind === 'money' && !figure.isGain) {
    return (
      <p className={text.small}>
        {say(...label)} <FigureText contest={contest} figure={figure} />
      </p>
    );
  }
  return (
    <>
      <p className={text.bold}>{say(...label)}</p>
      <p className={figure?.kind === 'money' ? text.green : text.head}>
        {value}
        {figure?.kind === 'money' && '!'}
      </p>
    </>
  );
}

/**
 * The wrapper of the standing is left out when the list is empty, and the main fact may be
 * missing. The rows are keyed by the first entry of their label, so two facts of one standing must
 * not begin with the same entry.
 */
function Facts({ contest, facts: { sentences, standing, main } }: CardBodyProps) {
  return (
    <>
      <Sentences sentences={sentences} first={text.bold} />
      {standing.length > 0 && (
        <div className={css.rank}>
          {standing.map((fact) => (
            <Standing key={fact.label[0]} contest={contest} fact={fact} />
          ))}
        </div>
      )}
      {main && <Main contest={contest} fact={main} />}
    </>
  );
}

const Checking = (props: CardBodyProps) => (
  <div className={css.start}>
    <Facts {...props} />
    <ContestProgressBar contest={props.contest} />
  </div>
);

const Disqualified = ({ facts }: CardBodyProps) => (
  <Sentences sentences={facts.sentences} first={classes(text.bold, text.red)} others={text.small} />
);

/** How the tile of an own contest lays out its facts, by the table of phases. */
export const activeContestBodies: Readonly<Record<ContestPhase, ComponentType<CardBodyProps>>> = {
  waiting: Waiting,
  live: Facts,
  review: Checking,
  done: Facts,
  cancelled: Facts,
  paused: Facts,
  disqualified: Disqualified,
};
