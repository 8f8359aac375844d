import { assetAddress } from '../../services/config/assetAddress.ts';
import type { Contest } from '../contest.ts';

const film = (name: string) => assetAddress(`how_to/play_${name}.mp4`);

/** The films that show how a contest is played, with their lengths in seconds. Two editions of a game share one. */
export function filmsOf({ game, format }: Contest): Readonly<Record<string, number>> {
  const name = game?.assetName ?? 'bgmi';
  return {
    [film(name === 'freefire_max' ? 'freefire' : name)]: 17,
    ...(format === 'boX' && { [film('box')]: 19 }),
  };
}
