/*
 * Starts loading the pictures, sounds and code of a round as soon as its game is known, and does
 * nothing while `game` is undefined. None of it is awaited here, and a change of game or scope
 * starts it again.
 */
import { useEffect, useRef } from 'react';
import type { AsyncValue } from '../../container/async.ts';
import { useContainer } from '../../container/react.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { preparePicture } from '../../ui/pictures/Picture.tsx';
import { catalogue, type TwistGame } from '../catalogue.ts';
import type { PlayableGame } from '../PlayableGame.ts';
import { isToy, type PlayableToy } from '../PlayableToy.ts';
import type { GameRoundScope } from '../rules/roundScope.ts';
import { faces } from './RoundScorePanel.tsx';
import { gameProvider } from './roundPlay.ts';
import { roundSounds } from './roundSounds.ts';

/** Fetches what a round needs before it begins. */
export function usePreparedRound(game: TwistGame | undefined, scope: GameRoundScope): void {
  const container = useContainer();
  // Never read: the ref only keeps the prepared images reachable between renders.
  const pictures = useRef<readonly Promise<HTMLImageElement>[]>([]);
  useEffect(() => {
    if (!game) return;
    pictures.current = faces.map(preparePicture);
    const { jingle } = catalogue[game];
    const sounds = container.read(soundEffectServiceProvider);
    sounds.prepare(...roundSounds, ...(jingle ? [jingle.short] : []));
    const provider = gameProvider({ game });
    const prepare = ({ data }: AsyncValue<PlayableGame | PlayableToy>) => {
      // A toy's `rules` is a function of the container and the scope, so it can be called only
      // once the code is there.
      if (data && isToy(data)) data.rules(container, scope);
    };
    // Covers code that is loaded already; the listener covers code that arrives later.
    prepare(container.read(provider));
    return container.listen(provider, prepare);
  }, [container, game, scope]);
}
