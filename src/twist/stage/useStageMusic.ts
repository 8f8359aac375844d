import { useBackgroundTrack } from '../../user/backgroundTrack.ts';

/** The music of the stage. It plays on from page to page. */
export const useStageMusic = (): void => useBackgroundTrack('dozeri_game/stage.mp3');
