/*
 * Shows the rounds of a finished tournament as a row of tabs, with the winnings as the last tab.
 * The choice itself lives with the parent: `shown` comes in, `onChoose` goes out, and nothing is
 * kept here. The one thing this component changes is a flag in the player's state, which takes
 * away the tap hint on the first tab once a round has been tapped.
 */
import { useNotifier, useProvider } from '../../container/react.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import type { Paise } from '../../value/paise.ts';
import { TapHint } from '../hints/TapHint.tsx';
import type { TwistTournamentConfig } from '../records.ts';
import bar from './RoundsBar.module.css';
import { RoundCard, WinningsCard } from './RoundsBar.tsx';
import css from './RoundTabs.module.css';

interface RoundTabsProps {
  readonly config: TwistTournamentConfig;
  /** What the player has won in all rounds. */
  readonly winnings: Paise;
  /** The chosen round. Without one all of them are shown together. */
  readonly shown: number | undefined;
  /**
   * Gets a round's number counted from 1, or undefined for the winnings tab, which stands for all
   * rounds together.
   */
  readonly onChoose: (round: number | undefined) => void;
}

/** The rounds of a tournament that is over. A tap on one shows how it went. */
export function RoundTabs({ config: { rounds }, winnings, shown, onChoose }: RoundTabsProps) {
  const flags = useNotifier(ftueStateNotifierProvider);
  // The selector limits this to one flag, so changes of the other flags need not draw the tabs
  // again.
  const knowsTabs = useProvider(ftueStateNotifierProvider, (state) => state.hasSeenTapOnRoundBar);
  // Only taps on a round come through here. The winnings tab calls `onChoose` directly, so the
  // hint stays until the player has really opened a round.
  const choose = (round: number) => {
    if (!knowsTabs) flags.change({ hasSeenTapOnRoundBar: true });
    onChoose(round);
  };
  // Undefined is compared like a number: with `shown` 2 the second card is marked, and with
  // `shown` undefined the winnings card is. Thus one card is marked as long as `shown` is
  // undefined or a round that exists.
  const lookOf = (round: number | undefined) =>
    classes(surface.board, bar.round, css.card, round === shown && bar.shown);
  return (
    <ol className={classes(bar.rounds, css.tabs)}>
      {rounds.map((round, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a round is its place.
        <li key={index}>
          <TrackedTapArea
            hasText
            button="roundBar"
            properties={{ currentRound: rounds.length, tappedOnRound: index + 1 }}
            isPressed={shown === index + 1}
            onTap={() => choose(index + 1)}
          >
            <span className={lookOf(index + 1)}>
              <RoundCard number={index + 1} round={round} isFinal={index === rounds.length - 1} />
            </span>
          </TrackedTapArea>
          {index === 0 && !knowsTabs && <TapHint className={css.hint} />}
        </li>
      ))}
      <li className={css.winnings}>
        <TrackedTapArea
          hasText
          button="roundBar"
          properties={{ tournamentFinished: true }}
          isPressed={shown === undefined}
          onTap={() => onChoose(undefined)}
        >
          <span className={lookOf(undefined)}>
            <WinningsCard winnings={winnings} />
          </span>
        </TrackedTapArea>
      </li>
    </ol>
  );
}
