/*
 * Draws the rounds of a tournament as a row of cards, each with its name and its prizes, and adds
 * a card for the winnings when there are some. `RoundCard` and `WinningsCard` give only the
 * content of a card; the surface and the list item around it belong to the caller, so `RoundTabs`
 * can put the same content into its tap areas. A round with several rewards goes on to
 * `RoundPrizePodium`, one with a single reward shows just the amount.
 */
import { memo } from 'react';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatCompactAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { OrdinalText } from '../../ui/text/OrdinalText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY, type Paise } from '../../value/paise.ts';
import type { TwistRoundConfig, TwistTournamentConfig } from '../records.ts';
import { podiumOf } from '../rules/rounds.ts';
import css from './RoundsBar.module.css';

interface RoundsBarProps {
  readonly config: TwistTournamentConfig;
  /** The round that is on. The others step back. */
  readonly current?: number;
  /** What the player has won so far. */
  readonly winnings?: Paise;
}

/** The rounds of a tournament side by side, and what each pays. */
export const RoundsBar = memo(({ config: { rounds }, current, winnings = NO_MONEY }: RoundsBarProps) => (
  <ol className={css.rounds}>
    {rounds.map((round, index) => {
      // Used only when `current` is given. With `current` 2 of three rounds, the second is shown
      // and the first and third step back; without it no card gets either look.
      const look = current === index + 1 ? css.shown : css.away;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: a round is its place.
        <li key={index} className={classes(surface.board, css.round, current !== undefined && look)}>
          <RoundCard number={index + 1} round={round} isFinal={index === rounds.length - 1} />
        </li>
      );
    })}
    {winnings > NO_MONEY && (
      <li className={classes(surface.board, css.round, css.winnings)}>
        <WinningsCard winnings={winnings} />
      </li>
    )}
  </ol>
));

/**
 * Draws whatever amount it gets, zero too. `RoundsBar` leaves the card out at zero, while
 * `RoundTabs` always has it, since there it is also the way back to all rounds.
 */
export function WinningsCard({ winnings }: { readonly winnings: Paise }) {
  const say = useText();
  return (
    <>
      <b className={classes(surface.inset, css.name)}>{say('twist.winnings')}</b>
      <span className={css.prizes}>
        <Money amount={winnings} />
      </span>
    </>
  );
}

interface RoundCardProps {
  /**
   * Counted from 1, and not printed when the round is the final.
   */
  readonly number: number;
  readonly round: TwistRoundConfig;
  /**
   * Both callers set it for the last round of the list, so a tournament with one round shows that
   * round as the final.
   */
  readonly isFinal: boolean;
}

export function RoundCard({ number, round, isFinal }: RoundCardProps) {
  const say = useText();
  // `first` is undefined when the round has no rewards; then neither branch draws anything and the
  // card keeps only its name.
  const [first, ...others] = round.rankRewardInfo;
  return (
    <>
      <b className={classes(surface.inset, css.name)}>
        {isFinal ? say('twist.finalName') : say('twist.roundName', number)}
      </b>
      <span className={css.prizes}>
        {others.length > 0 ? (
          <RoundPrizePodium round={round} />
        ) : (
          first && <Money amount={first.amount} format={formatCompactAmount} className={text.green} />
        )}
      </span>
    </>
  );
}

/**
 * Each `from` serves as the key, so the groups from `podiumOf` must start at different places. A
 * group from 1 to 1 is written as an ordinal, one from 2 to 3 as "2 - 3".
 */
function RoundPrizePodium({ round }: Pick<RoundCardProps, 'round'>) {
  return (
    <>
      <Picture name="things/cup.svg" width={22} />
      {podiumOf(round).map(({ from, to, amount }) => (
        <span key={from} className={css.place}>
          {from === to ? <OrdinalText number={from} /> : `${from} - ${to}`}
          <Money amount={amount} format={formatCompactAmount} />
        </span>
      ))}
    </>
  );
}
