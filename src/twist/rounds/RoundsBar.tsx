import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatCompactAmount } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import { OrdinalText } from '../../ui/text/OrdinalText.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import type { Paise } from '../../value/paise.ts';
import type { TwistRoundConfig, TwistTournamentConfig } from '../records.ts';
import { podiumOf } from '../rules/rounds.ts';
import css from './RoundsBar.module.css';

interface RoundsBarProps {
  readonly config: TwistTournamentConfig;
  /** What the player has won in all rounds, once they are over. */
  readonly winnings?: Paise;
}

/** The rounds of a tournament side by side, and what each pays. */
export const RoundsBar = ({ config, winnings }: RoundsBarProps) => (
  <ol className={css.rounds}>
    {config.rounds.map((round, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a round is its place.
      <li key={index} className={classes(surface.board, css.round)}>
        <RoundCard number={index + 1} round={round} isFinal={index === config.rounds.length - 1} />
      </li>
    ))}
    {winnings !== undefined && <WinningsCard amount={winnings} />}
  </ol>
);

function WinningsCard({ amount }: { readonly amount: Paise }) {
  const say = useText();
  return (
    <li className={classes(surface.board, css.round, css.winnings)}>
      <b className={classes(surface.inset, css.name)}>{say('twist.winnings')}</b>
      <span className={css.prizes}>
        <Money amount={amount} />
      </span>
    </li>
  );
}

interface RoundCardProps {
  readonly number: number;
  readonly round: TwistRoundConfig;
  readonly isFinal: boolean;
}

function RoundCard({ number, round, isFinal }: RoundCardProps) {
  const say = useText();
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

function RoundPrizePodium({ round }: Pick<RoundCardProps, 'round'>) {
  return (
    <>
      <Picture name="things/cup.svg" width={22} />
      {podiumOf(round).map(({ from, to, amount }) => (
        <span key={from} className={css.place}>
          {from === to ? <OrdinalText number={from} /> : `${from} - ${to}`}
          <Money amount={amount} />
        </span>
      ))}
    </>
  );
}
