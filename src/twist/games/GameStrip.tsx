/*
 * Shows a row of game cards, each of which opens the practice of its game. The strip only lays
 * them out and hands the list element and its scrolling to the parent. Each card prepares the
 * practice page and its game ahead of the tap, and reads the chosen difficulty only at the tap.
 * Staff also get a picker on the card, which shares that difficulty through its provider.
 */
import { type Ref, useCallback } from 'react';
import { useContainer } from '../../container/react.ts';
import { catalogue, type TwistGame } from '../../games/catalogue.ts';
import { gameProvider } from '../../games/frame/roundPlay.ts';
import { GameCoverCard } from '../../games/GameCoverCard.tsx';
import { useNavigation, usePrepared } from '../../navigation/navigation.ts';
import { classes } from '../../ui/classes.ts';
import { TapCard } from '../../ui/controls/TapCard.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { useHasRole } from '../../user/roles.ts';
import {
  PracticeDifficultyPicker,
  practiceDifficultyNotifierProvider,
} from '../practice/PracticeDifficultyPicker.tsx';
import css from './GameStrip.module.css';

interface GameStripProps {
  readonly games: readonly TwistGame[];
  readonly className?: string | undefined;
  readonly ref?: Ref<HTMLUListElement>;
  readonly onScroll?: () => void;
}

/** Games side by side. A tap on one opens its practice. */
export const GameStrip = ({ games, className, ref, onScroll }: GameStripProps) => (
  <ul ref={ref} className={classes(css.strip, className)} onScroll={onScroll}>
    {games.map((game) => (
      <GameItem key={game} game={game} />
    ))}
  </ul>
);

function GameItem({ game }: { readonly game: TwistGame }) {
  const say = useText();
  const container = useContainer();
  const navigation = useNavigation();
  const isStaff = useHasRole('staff');
  // Reads the difficulty at the moment of the tap instead of watching it, so a new choice counts
  // without this card having to render for it.
  const open = () => {
    const difficulty = container.read(practiceDifficultyNotifierProvider({ game }));
    // Null means that no difficulty was chosen, and the parameter is then left out altogether
    // instead of being passed as null.
    navigation.push('tryGame', { miniGameId: game, ...(difficulty !== null && { difficulty }) });
  };
  // Kept the same between renders, so that `usePrepared` gets a new function only when the game,
  // the container or the navigation changes.
  const prepare = useCallback(() => {
    navigation.prepare('tryGame');
    container.read(gameProvider({ game }));
  }, [container, navigation, game]);
  return (
    <li ref={usePrepared(prepare)}>
      <TapCard
        label={say.plain('practice.practiseGame', catalogue[game].displayName)}
        button="tryGame"
        onTap={open}
        className={css.tap}
      >
        <GameCoverCard game={game} className={classes(css.card, isStaff && css.withLevels)} />
        {isStaff && <PracticeDifficultyPicker game={game} />}
      </TapCard>
    </li>
  );
}
