import { provider } from '../../container/providers.ts';
import { useContainer } from '../../container/react.ts';
import { useWhileOnTop } from '../../navigation/navigation.ts';
import { startBackgroundTrack } from '../../user/backgroundTrack.ts';

/** The next page of the stage takes over within this time. */
const TAKE_OVER_WITHIN_MS = 500;

interface StageMusic {
  /** How many views on top have asked for it. */
  viewCount: number;
  /** Ends the music. Undefined while none plays. */
  stop: (() => void) | undefined;
}

const stageMusicProvider = provider<StageMusic>(
  'stageMusicProvider',
  () => ({ viewCount: 0, stop: undefined }),
  { keepAlive: true, belongsTo: 'phone' },
);

/** The music of the stage. It plays on from page to page, and ends with the last one that asks for it. */
export function useStageMusic(): void {
  const container = useContainer();
  useWhileOnTop(() => {
    const music = container.read(stageMusicProvider);
    music.viewCount += 1;
    music.stop ??= startBackgroundTrack(container, 'dozeri_game/stage.mp3');
    return () => {
      music.viewCount -= 1;
      setTimeout(() => {
        if (music.viewCount > 0) return;
        music.stop?.();
        music.stop = undefined;
      }, TAKE_OVER_WITHIN_MS);
    };
  });
}
