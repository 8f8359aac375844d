import { useEffect, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { soundEffectServiceProvider } from '../../services/sound.ts';
import { preparePicture } from '../../ui/pictures/Picture.tsx';
import { type BuiltGame, catalogue } from '../catalogue.ts';
import { faces } from './RoundScorePanel.tsx';
import { gameProvider } from './roundPlay.ts';
import { roundSounds } from './roundSounds.ts';

/** Fetches what a round needs before it begins. */
export function usePreparedRound(game: BuiltGame | undefined): void {
  const container = useContainer();
  const pictures = useRef<readonly Promise<HTMLImageElement>[]>([]);
  useEffect(() => {
    if (!game) return;
    pictures.current = faces.map(preparePicture);
    const { jingle } = catalogue[game];
    const sounds = container.read(soundEffectServiceProvider);
    sounds.prepare(...roundSounds, ...(jingle ? [jingle.short] : []));
    return container.listen(gameProvider({ game }), () => {});
  }, [container, game]);
}
