import { useProvider } from '../../container/react.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';

interface GameLaunchChipProps {
  /** Stands before the name of the game, such as "Play". */
  readonly text: string;
}

/** A key with the name of the game that the player has chosen. Its taps are only reported. */
export function GameLaunchChip({ text }: GameLaunchChipProps) {
  const game = useProvider(currentUserStateNotifierProvider, (user) => user?.gameTitle?.name);
  return <GameKey text={text} game={game} />;
}

function shortGameTitle(title: string): string {
  if (title === 'Free Fire Max') return 'FF Max';
  return title === 'Free Fire' ? 'FF' : title;
}

interface GameKeyProps extends GameLaunchChipProps {
  readonly game: string | undefined;
}

export function GameKey({ text, game }: GameKeyProps) {
  const say = useText();
  return (
    <OutlinedButton
      width="text"
      button="launchGame"
      properties={{ game_name: game ?? '', screen: '' }}
      onTap={() => {}}
    >
      {`${text} ${game === undefined ? say.plain('custom.game') : shortGameTitle(game)}`}
    </OutlinedButton>
  );
}
