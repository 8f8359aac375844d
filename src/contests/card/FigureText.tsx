/*
 * Turns a figure that the card's rules have chosen into the element that shows it. `kind` tells
 * which other fields the figure has, so each case reads only its own.
 */
import { Money } from '../../ui/text/Money.tsx';
import { RankText } from '../../ui/text/RankText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Contest } from '../contest.ts';
import type { Figure } from '../rules/cardFacts.ts';
import { ContestEndCountdown } from './ContestEndCountdown.tsx';
import css from './FigureText.module.css';
import { StartTime } from './StartTime.tsx';
import { UrgentCountdown } from './UrgentCountdown.tsx';

interface FigureTextProps {
  readonly contest: Contest;
  readonly figure: Figure | undefined;
  /** Of an amount of money. */
  readonly size?: 'mid' | undefined;
}

/** A figure on a contest's card. Gains are green. */
export function FigureText({ contest, figure, size }: FigureTextProps) {
  const say = useText();
  switch (figure?.kind) {
    case 'money':
      return <Money className={figure.isGain ? text.green : undefined} amount={figure.amount} size={size} />;
    case 'rank':
      return <RankText rank={figure.rank} />;
    case 'points':
      return figure.hasUnit ? say('contest.countedPoints', figure.points) : figure.points;
    case 'places':
      return (
        <>
          {figure.taken}
          <span className={css.all}>/{figure.all}</span>
        </>
      );
    case 'text':
      // The figure holds the arguments of `say` themselves, the text's key first, so the rules can
      // choose a wording without drawing it.
      return say(...figure.text);
    case 'startTime':
      return <StartTime startsAt={figure.startsAt} form={figure.form} />;
    case 'countdown':
      return <UrgentCountdown target={figure.to} />;
    // Unlike "countdown", this kind carries no target. The end is taken from the contest, and
    // guessed there if it is not known.
    case 'timeLeft':
      return <ContestEndCountdown contest={contest} />;
    // Reached when there is no figure at all, thanks to the `?.` above.
    case undefined:
      return null;
  }
}
