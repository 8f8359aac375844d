import { useEffect, useEffectEvent, useRef } from 'react';
import { useContainer } from '../../container/react.ts';
import { useOwnSounds } from '../../services/sound/sound.ts';
import { isFirstTime } from '../../services/storage/once.ts';
import { catalogue, type TwistGame } from '../catalogue.ts';

const HESITATES_AFTER_MS = 3000;

interface GameIntroOptions {
  readonly hasAnswered: boolean;
  /** Absent: only the game's first round on this phone does. */
  readonly opensWithJingle: boolean;
}

/** The game's jingle: as the round opens, or for a player who does not begin. At most once a round. */
export function useGameIntro(game: TwistGame, { hasAnswered, opensWithJingle }: GameIntroOptions): void {
  const container = useContainer();
  const sounds = useOwnSounds();
  const hasPlayed = useRef(false);
  const play = useEffectEvent(() => {
    const { jingle } = catalogue[game];
    if (!jingle || hasPlayed.current) return;
    hasPlayed.current = true;
    sounds.playWithMusicMuted(jingle.short);
  });
  useEffect(() => {
    if (opensWithJingle) play();
    else isFirstTime(container, `MiniIntroDuctionTo${game}`).then((isFirst) => isFirst && play());
  }, [container, game, opensWithJingle]);
  useEffect(() => {
    if (hasAnswered) return;
    const timer = setTimeout(() => play(), HESITATES_AFTER_MS);
    return () => clearTimeout(timer);
  }, [hasAnswered]);
}
