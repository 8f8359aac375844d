/*
 * Takes the player from a tap into the show: asks for consent, joins through the notifier of that
 * show, then opens the tournament's page or shows why it was refused.
 */
import type { Container } from '../../container/container.ts';
import { navigationProvider } from '../../navigation/navigation.ts';
import { showMessage } from '../../ui/layers/messages.ts';
import { formatAmount } from '../../ui/text/formatAmount.ts';
import { joinShowNotifierProvider, showKey } from '../data/joinShow.ts';
import { type OpenShow, type OwnShow, showFacts } from '../rules/openShows.ts';
import { askToJoin } from './askToJoin.tsx';

/** Asks for the fee, takes it, and opens the show that the player is then in. */
export async function enterShow(
  container: Container,
  show: OpenShow,
  own: OwnShow | undefined,
): Promise<void> {
  // A no and an undefined answer both end here, before any joining starts.
  if (!(await askToJoin(container, formatAmount(showFacts(show).config.entryFee)))) return;
  const join = joinShowNotifierProvider(showKey(show));
  // The empty listener holds the join state during the request, so release comes only after the
  // result is read.
  const release = container.subscribe(join, () => {});
  await container.notifier(join).join(own?.id);
  const { joinedId, reason } = container.read(join);
  release();
  if (joinedId) container.read(navigationProvider).push('tournamentPage', { id: joinedId });
  else if (reason) showMessage(container, reason, { kind: 'error' });
}
