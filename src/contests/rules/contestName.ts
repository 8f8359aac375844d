import type { Texts } from '../../services/language/localization.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import type { Contest } from '../contest.ts';
import { mapName, mapOf } from './maps.ts';
import { prizePool } from './prizes.ts';

/**
 * The label of a card, for the screen reader: the map and the prize tell it from others in a list. Of an own contest in
 * which the player still waits for a place only the map is known.
 */
export function contestName(contest: Contest, way: 'open' | 'openOwn', say: Texts): string {
  const isAwaited = way === 'openOwn' && !contest.entry;
  const more = isAwaited
    ? say('joinDrawer.joining')
    : contest.isPractice
      ? say('trainingGround')
      : say('contest.prizePoolOf', formatAmount(prizePool(contest)));
  return `${say(`contest.${way}`, mapName(mapOf(contest)))}, ${more}`;
}
