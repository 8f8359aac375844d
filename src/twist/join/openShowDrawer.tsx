/*
 * Opens the sheet in which a player pays to enter a show. The show gives a key, and the key finds
 * the fee split, the join state and the payer; all of this is gathered into one Ticket, which
 * JoinDrawer draws and calls back. A tap on join goes to the join notifier, and its answer returns
 * as state: a joinedId plays a sound, opens the lobby if the page is still on top, and closes the
 * sheet.
 */
import { useEffect, useEffectEvent } from 'react';
import { apiProvider } from '../../api/client.ts';
import type { Container } from '../../container/container.ts';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import { usePage } from '../../navigation/navigation.ts';
import type { Attributes } from '../../platform/monitoring.ts';
import { textsProvider } from '../../services/language/localization.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { ClosedTicket, WhyClosed } from '../../ticket/ClosedTicket.tsx';
import { entryFee } from '../../ticket/entryFee.ts';
import { JoinDrawer } from '../../ticket/JoinDrawer.tsx';
import { closeJoinLayers } from '../../ticket/joinLayers.ts';
import type { Ticket } from '../../ticket/Ticket.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { showAppBottomSheet } from '../../ui/layers/sheets.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { PaymentStatusEnum } from '../../wallet/payment/PaymentState.ts';
import { isOut, joinShowNotifierProvider, payerOf, showKey } from '../data/joinShow.ts';
import { ShowAhead } from '../data/ShowAhead.tsx';
import { getEntryInfoForTwistTournamentProvider } from '../data/showFee.ts';
import { ownShowProvider, waitingTournamentsProvider } from '../data/tournaments.ts';
import { getTwistTournamentEntryFeeBreakup } from '../operations.ts';
import { type OpenShow, type OwnShow, showFacts } from '../rules/openShows.ts';

/**
 * `own` is what the caller knew when the sheet was opened and stays as it was. The present state
 * is read from ownShowProvider.
 */
interface ShowDrawerProps {
  readonly show: OpenShow;
  readonly own: OwnShow | undefined;
  readonly onClose: () => void;
}

/** Asks for the entry fee of a show, and for the cash that is missing. Whoever has joined gets into its lobby. */
export function openShowDrawer(container: Container, show: OpenShow, own: OwnShow | undefined): void {
  closeJoinLayers(container);
  showAppBottomSheet(
    container,
    (sheet) => <ShowDrawer show={show} own={own} onClose={() => sheet.close()} />,
    {
      closeButton: false,
      label: container.read(textsProvider)('joinDrawer.title'),
      companion: <Picture name="people/point.svg" width={222} />,
    },
  );
}

/**
 * A status without a row here gives undefined. Note the two spellings: the status canceled is
 * reported as 'cancelled'.
 */
const reports: Readonly<Partial<Record<PaymentStatusEnum, Attributes & { readonly state: string }>>> = {
  success: { state: 'success', source: 'share_contest' },
  failed: { state: 'failed', provider: 'juspay', source: 'share_contest' },
  canceled: { state: 'cancelled', provider: 'juspay' },
};

function ShowDrawer({ show, own, onClose }: ShowDrawerProps) {
  const say = useText();
  const container = useContainer();
  const page = usePage();
  const key = showKey(show);
  // The id can be undefined. That is why isIn first checks that there is an own show: for a player
  // without one, undefined would otherwise equal undefined and count as joined.
  const { id, config, isScheduled } = showFacts(show);
  const split = getEntryInfoForTwistTournamentProvider(key);
  const { status, data } = useProvider(split);
  const join = joinShowNotifierProvider(key);
  const joining = useProvider(join);
  const { isJoining, isUnclear = false, reason } = joining;
  // An earlier drawer, or run of the app, may have left a join of which nobody could tell.
  const lookOn = useEffectEvent(() => container.notifier(join).lookOn(own?.id));
  // Runs once, when the drawer mounts. The effect event reads the latest props without being a
  // dependency, and void keeps its result from React, which would take a returned value for a
  // cleanup.
  useEffect(() => void lookOn(), []);
  // They may have joined on another phone.
  const isIn = useProvider(ownShowProvider({ type: 'mega' }), (now) => !!now && now.id === id);
  // Both sources must agree: the join state says out, and the player's own mega show is not this
  // one.
  const isKnownOut = isOut(joining) && !isIn;
  // A scheduled show counts as begun when the loaded list of waiting ones no longer has it: with
  // the id 'a' and a list of just 'b' this is true. While the list is loading it stays false, so
  // the ticket is not closed too early.
  const hasBegun = useProvider(
    waitingTournamentsProvider,
    ({ data }) => isScheduled && !!data && !data.some((waiting) => waiting.id === id),
  );
  useListen(join, ({ joinedId }) => {
    // The listener also hears changes that are no success, such as the start of a join or a
    // failure.
    if (!joinedId) return;
    container.read(soundEffectServiceProvider).play('success');
    // The lobby opens over the drawer first, so that no closing drawer has to be painted. Players who have left this
    // page find their show in the list.
    if (page.isOnTop()) page.navigation.push('tournamentPage', { id: joinedId });
    onClose();
  });

  // The fee stays empty until the split has come; figures tells the drawer whether it is loading
  // or has failed.
  const ticket: Ticket = {
    price: config.entryFee,
    // The bonus is the player's own: it pays a part, and makes no other price.
    fee: data && {
      ...entryFee(config.entryFee, { discount: null, feeBreakUp: data }),
      price: config.entryFee,
    },
    figures: status === 'data' ? 'fresh' : status === 'error' ? 'failed' : 'loading',
    // Drops the split, so that the fee is fetched anew.
    onReload: () => container.invalidate(split),
    isJoining,
    isOut: isKnownOut,
    isUnclear,
    onJoin: () => container.notifier(join).join(own?.id),
    reason,
    joinText: say('twist.join'),
    closed: hasBegun && isKnownOut && (
      <ClosedTicket>
        <WhyClosed>
          <span>{say('contest.cannotJoin.contestLive', <Tag kind="live">{say('live')}</Tag>)}</span>
        </WhyClosed>
      </ClosedTicket>
    ),
    payment: {
      payer: payerOf(key),
      // Asks the server again instead of using the split on the screen, as the balance may have
      // changed through a payment. There is one attempt and no catch: a failure reaches the
      // caller.
      async readMissing() {
        const feeBreakUp = await container
          .read(apiProvider)
          .send(getTwistTournamentEntryFeeBreakup, key, { attempts: 1 });
        return entryFee(config.entryFee, { discount: null, feeBreakUp }).missing;
      },
      report: (end) => reports[end],
    },
    reports: { join: {}, addCash: {} },
  };
  // ShowAhead is mounted only during a join, and only for a show that already has an id.
  return (
    <>
      <JoinDrawer ticket={ticket} onReplaced={onClose} />
      {isJoining && id && <ShowAhead id={id} />}
    </>
  );
}
