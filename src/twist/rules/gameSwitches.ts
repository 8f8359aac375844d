import { catalogue, type TwistGame } from '../../games/catalogue.ts';
import type { DocumentData } from '../../platform/documents.ts';

/** Where staff say which games are only tried out: `{ colorClash: { sandbox: true } }`. */
export const SWITCHES_PATH = 'twistGames/configs';

/** A game of which the document says nothing is as the catalogue has it. */
export function isInSandbox(game: TwistGame, switches: DocumentData | null | undefined): boolean {
  const known = switches?.[game] as { readonly sandbox?: unknown } | null | undefined;
  return typeof known?.sandbox === 'boolean' ? known.sandbox : catalogue[game].isSandbox === true;
}
