/*
 * Shows a shelf of games for practice, and a key that switches between the regular games and the
 * staff's. The choice lives in a provider that is kept alive, so it outlasts the page. A hint for
 * swiping stays until the shelf is first scrolled.
 */
import { stateProvider } from '../../container/providers.ts';
import { useNotifier, useProvider } from '../../container/react.ts';
import { regularGames, staffGames } from '../../games/catalogue.ts';
import { OutlinedButton } from '../../ui/controls/OutlinedButton.tsx';
import { TipsTicker } from '../../ui/text/TipsTicker.tsx';
import { useText } from '../../ui/text/useText.tsx';
import { ftueStateNotifierProvider } from '../../user/ftueState.ts';
import { GameStrip } from '../games/GameStrip.tsx';
import { SwipeHint } from '../hints/SwipeHint.tsx';
import css from './PracticePage.module.css';

/** Games that are played in shows, or those that are still tried out. */
const practiceTypeProvider = stateProvider<'live' | 'sandbox'>('practiceTypeProvider', () => 'live', {
  keepAlive: true,
});

/** A shelf of all games, each to be played for free. */
export function PracticePage() {
  const say = useText();
  const type = useProvider(practiceTypeProvider);
  const choice = useNotifier(practiceTypeProvider);
  // Decides both the games on the shelf and the text of the key, which names the other set. As the
  // type is also the strip's key, a switch mounts a new strip instead of reusing the scrolled one.
  const isLive = type === 'live';
  const flags = useNotifier(ftueStateNotifierProvider);
  // Once this is true, the hint is gone and further scrolling writes nothing.
  const knowsSwipe = useProvider(ftueStateNotifierProvider, (state) => state.hasSeenJoinGameSwipe);
  return (
    <div className={css.page}>
      <GameStrip
        key={type}
        games={isLive ? regularGames : staffGames}
        className={css.shelf}
        onScroll={() => knowsSwipe || flags.change({ hasSeenJoinGameSwipe: true })}
      />
      {!knowsSwipe && <SwipeHint className={css.swipe} />}
      <footer className={css.foot}>
        <TipsTicker tips={[say.plain('practice.tipTap'), say.plain('practice.tipFree')]} />
        <OutlinedButton
          button="openSandboxGames"
          onTap={() => {
            // Assigning the state is what redraws the page, through the provider read above.
            choice.state = isLive ? 'sandbox' : 'live';
          }}
        >
          {say(isLive ? 'twist.sandboxGames' : 'twist.liveGames')}
        </OutlinedButton>
      </footer>
    </div>
  );
}
