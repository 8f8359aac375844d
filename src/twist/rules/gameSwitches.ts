import { catalogue, type TwistGame } from '../../games/catalogue.ts';
import type { DocumentData } from '../../platform/documents.ts';

/** The document in which staff take games out of tournaments: `{ colorClash: { sandbox: true } }`. */
export const SWITCHES_PATH = 'twistGames/configs';

/** Whether only staff can play the game. The catalogue decides if the document does not. */
export function isInSandbox(game: TwistGame, switches: DocumentData | null | undefined): boolean {
  const known = switches?.[game] as { readonly sandbox?: unknown } | null | undefined;
  return typeof known?.sandbox === 'boolean' ? known.sandbox : catalogue[game].isForStaff === true;
}
