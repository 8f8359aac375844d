/*
 * Draws a square grid of holes in which some colours flash up and must then be touched from
 * memory, and exports it together with its rules. What each hole shows is worked out by stateAfter
 * from the puzzle and its touches at every render, so there is no second record of the answer to
 * keep in step. The only state held here is the place at mounting and the place whose flash has
 * ended.
 */
import { useEffect, useState } from 'react';
import { useContainer } from '../../container/react.ts';
import { hapticsServiceProvider } from '../../services/sound/haptics.ts';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { GameField } from '../frame/GameField.tsx';
import { useRoundPlay } from '../frame/round.ts';
import { Tile, Tiles } from '../frame/Tiles.tsx';
import type { PlayableGame } from '../PlayableGame.ts';
import type { PuzzleTouch } from '../rules/game.ts';
import { colourOf } from '../rules/swatches.ts';
import { cross, hole, marble, room, thought, tick } from './drawings.ts';
import css from './RecallColors.module.css';
import { type RecallColorsTile, recallColors, stateAfter } from './recallColors.ts';

function RecallColors({ puzzle }: { puzzle: readonly RecallColorsTile[] }) {
  const say = useText();
  const place = useRoundPlay(({ play }) => play.place);
  const isPaused = useRoundPlay(({ clock }) => clock.pausedAtMs !== undefined);
  const touches = useRoundPlay(({ play }) => play.touches) as readonly PuzzleTouch<number>[];
  const state = stateAfter(puzzle, touches);
  // useState keeps the value of the first render, so the class for the first grid goes as soon as
  // the place moves on.
  const [firstPlace] = useState(place);
  // No place is -1, so the first grid too counts as not yet faded until its animation ends.
  const [fadedPlace, setFadedPlace] = useState(-1);
  // With three colours the first two finds give 1 and 2. The third locks the grid and gives 0, as
  // a wrong touch does, so neither vibrates here.
  usePulse(state.lockTap ? 0 : state.foundColorCount);
  return (
    <GameField>
      <Drawing of={thought} className={css.thought} />
      <div
        className={classes(place === firstPlace && css.first, isPaused && css.paused)}
        onAnimationEnd={() => setFadedPlace(place)}
      >
        <Tiles side={Math.sqrt(puzzle.length)} className={css.holes}>
          {state.colorGridList.map(({ gridColor, visible, found }, at) => {
            // A colour that was touched is seen again. The others are seen only after a touch on
            // an empty hole: touching one colour twice ends the grid without showing the rest.
            const isSeen = visible && (found || state.revealCurrColorGrid);
            // The label names a colour while it flashes and once it is seen again. In between it
            // would give the answer away.
            const isNamed = isSeen || (visible && fadedPlace !== place);
            return (
              <Tile
                // biome-ignore lint/suspicious/noArrayIndexKey: a hole is its place.
                key={at}
                touch={at}
                label={isNamed ? `${at + 1} ${say.plain(`games.swatches.${gridColor}`)}` : String(at + 1)}
                className={css.hole}
                style={{ color: colourOf(gridColor) }}
              >
                <Drawing of={hole} />
                {visible && (
                  // Each grid brings new ones, so that they flash from its first frame on.
                  <span key={place} className={classes(css.marble, isSeen && css.seen)}>
                    <Drawing of={marble} />
                  </span>
                )}
                {(found || isSeen) && <Drawing of={visible && found ? tick : cross} />}
              </Tile>
            );
          })}
        </Tiles>
      </div>
    </GameField>
  );
}

/** Vibrates for each colour but the last. That one completes the answer, for which the round vibrates. */
function usePulse(found: number): void {
  const container = useContainer();
  // Runs when the count changes, not at every render. A new grid brings it back to 0, so its first
  // find counts as a change again.
  useEffect(() => {
    if (found > 0) container.read(hapticsServiceProvider).play('success');
  }, [container, found]);
}

export default {
  rules: recallColors,
  room,
  Puzzle: RecallColors,
} satisfies PlayableGame<readonly RecallColorsTile[], number>;
