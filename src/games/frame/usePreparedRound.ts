import { useEffect } from 'react';
import { useContainer } from '../../container/react.ts';
import { soundEffectServiceProvider } from '../../services/sound.ts';
import { type BuiltGame, catalogue } from '../catalogue.ts';
import { gameProvider } from './roundPlay.ts';
import { roundSounds } from './roundSounds.ts';

/** Fetches what a round needs before it begins. */
export function usePreparedRound(game: BuiltGame | undefined): void {
  const container = useContainer();
  useEffect(() => {
    if (!game) return;
    const { jingle } = catalogue[game];
    const sounds = container.read(soundEffectServiceProvider);
    sounds.prepare(...roundSounds, ...(jingle ? [jingle.short] : []));
    return container.listen(gameProvider({ game }), () => {});
  }, [container, game]);
}
