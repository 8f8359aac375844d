/*
 * Gathers what the drawer of a contest shows and does into one Ticket, and passes it to the
 * JoinDrawer that draws it. ContestDrawer refreshes the listed contest, reads the join flow and
 * the payment, and turns them into fields of the ticket. Three hooks work beside it: one warns
 * before joining, one navigates as the join flow moves on, and one navigates when an entry turns
 * up that was not made here. ContestFigure reads the join flow and payment for itself, to choose
 * the mood of the figure.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { isFree } from '../../ticket/entryFee.ts';
import { DrawerFigure, JoinDrawer } from '../../ticket/JoinDrawer.tsx';
import type { Ticket } from '../../ticket/Ticket.ts';
import { useIsPaying } from '../../ticket/useFeePayment.ts';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { compactAmountIn } from '../../ui/text/formatAmount.ts';
import { Money } from '../../ui/text/Money.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { playerStandingProvider } from '../../user/currentUser.ts';
import { NO_MONEY } from '../../value/paise.ts';
import { globalStatsForAppNotifierProvider, wonByGamers } from '../../wallet/balance/globalStats.ts';
import { MapChip } from '../card/CardHeader.tsx';
import { StartTime } from '../card/StartTime.tsx';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { contestStateNotifierProvider } from '../data/contestState.ts';
import { contestKey } from '../rules/contestKey.ts';
import { admitsTier, mayJoin } from '../rules/mayJoin.ts';
import { isSpecialSlot, slotOf } from '../rules/slots.ts';
import { ClosedView, OtherTiersView } from './ClosedView.tsx';
import css from './ContestDrawer.module.css';
import { contestPayment, payerOf } from './contestPayment.ts';
import { DailyBattleWarning } from './DailyBattleWarning.tsx';
import { HeadsUpCommitmentNote } from './HeadsUpCommitmentNote.tsx';
import { isJoining, isOut, joinNotifierProvider } from './join.ts';
import { deductions, joinProperties, sourceOf } from './joinProperties.ts';
import { SpecialSupplyBanner } from './SpecialSupplyBanner.tsx';
import { useFreshContest } from './useFreshContest.ts';
import { useAskAgain } from './useWayToPlace.ts';
import { warnBeforeJoining } from './warnBeforeJoining.ts';

interface ContestDrawerProps {
  readonly contest: Contest;
  readonly privateCode?: string | undefined;
  readonly slot?: ContestSlotTypeEnum | undefined;
  /** Says which contest it is. */
  readonly isNamed: boolean;
  readonly onReplaced: () => void;
}

/** The way into a contest: its fee, and what a player should know before they join. */
export function ContestDrawer({
  contest: listed,
  privateCode,
  slot,
  isNamed,
  onReplaced,
}: ContestDrawerProps) {
  const say = useText();
  const container = useContainer();
  // Two versions of the contest are in use from here on. The listed one identifies the join flow
  // and stays put while the drawer refreshes; the refreshed one supplies the fee, the entry and
  // the reasons for closing.
  const { contest, figures, reload } = useFreshContest(listed);
  const join = joinNotifierProvider(listed);
  const joining = useProvider(join, isJoining);
  const isKnownOut = useProvider(join, isOut);
  const isUnclear = useProvider(join, ({ phase }) => phase === 'unclear');
  const payment = contestPayment(container, listed, contest);
  const isPaying = useIsPaying(payment.payer);
  useAskAgain(listed);
  // An unclear outcome silences the warnings just as a running join or payment does.
  useWarnings(listed, joining || isUnclear || isPaying);
  useOpenOnceJoined(listed, privateCode);
  useOpenIfJoinedElsewhere(contest, privateCode, isPaying);

  const { fee, mode, entry } = contest;
  const tier = useProvider(playerStandingProvider, ({ bgmiTierData }) => bgmiTierData.tier);
  // Their tier may have risen since it was read. Then the server lets them in, but nobody pays for a refusal.
  const isForOthers = fee.missing > NO_MONEY && !admitsTier(contest, tier);
  // Left undefined for an ordinary slot, so slotOf is asked only about slots that isSpecialSlot
  // accepts.
  const special = isSpecialSlot(slot) ? slotOf(slot) : undefined;
  const startsAt = contest.startsAt?.epochMilliseconds;
  // The closed field is false for a player with an entry, whatever mayJoin says. Without an entry,
  // a contest that cannot be joined gives ClosedView, and one that can be joined gives
  // OtherTiersView only if isForOthers holds. So a tier that is not admitted finds the drawer
  // closed when 500 is missing, but open when nothing is missing.
  const ticket: Ticket = {
    price: fee.full,
    fee,
    figures,
    // Both sources are asked, because the ticket mixes them: the figures come from
    // useFreshContest, while isOut and isUnclear come from the join flow.
    onReload() {
      reload();
      container.notifier(join).askAgain();
    },
    isJoining: joining,
    isOut: isKnownOut && !entry,
    isUnclear,
    // Joins with the refreshed contest, the same one whose fee the ticket shows.
    onJoin: () => container.notifier(join).join(contest, privateCode),
    joinText: isFree(fee)
      ? say('joinDrawer.joinFree')
      : say('contest.joinKey', <Money key="price" amount={fee.price} />),
    payment,
    closed:
      !entry && (mayJoin(contest) ? isForOthers && <OtherTiersView /> : <ClosedView contest={contest} />),
    name: isNamed && (
      <>
        <MapChip contest={contest} />
        {contest.startsAt && <StartTime startsAt={contest.startsAt} />}
      </>
    ),
    head: <WonByGamers />,
    offer: isSpecialSlot(slot) && <SpecialSupplyBanner slot={slot} />,
    warning: mode === 'dailyBattle' && startsAt !== undefined && <DailyBattleWarning startsAt={startsAt} />,
    rule: <HeadsUpCommitmentNote contest={contest} />,
    special,
    reports: {
      join: { ...joinProperties(contest), ...deductions(contest), ...sourceOf(container) },
      addCash: joinProperties(contest),
    },
  };
  return <JoinDrawer ticket={ticket} onReplaced={onReplaced} />;
}

/**
 * The paragraph is drawn even while the sum is unknown; only its contents wait.
 */
function WonByGamers(): ReactNode {
  const say = useText();
  const won = useProvider(globalStatsForAppNotifierProvider, wonByGamers);
  return (
    <p className={classes(text.bold, css.won)}>
      {won !== undefined && (
        <>
          <Picture name="things/pouch.svg" />
          <span>{say('joinDrawer.wonByGamers', compactAmountIn(say.plain, won))}</span>
        </>
      )}
    </p>
  );
}

/** Warns of what speaks against joining, unless the player has joined before that is known. */
function useWarnings(contest: Contest, isUnderWay: boolean): void {
  const container = useContainer();
  // A ref, because warnBeforeJoining gets a callback and can ask later whether the warning is
  // still wanted. It only ever goes from true to false, so a join that fails does not bring the
  // warnings back.
  const isWanted = useRef(true);
  if (isUnderWay) isWanted.current = false;
  // The effect event sees the current contest without making it a dependency, so the effect below
  // can run once per mount.
  const warn = useEffectEvent(() => warnBeforeJoining(container, contest, () => isWanted.current));
  useEffect(() => {
    if (isWanted.current) warn();
    return () => {
      isWanted.current = false;
    };
  }, []);
}

/** Goes to the contest's page as soon as the request is taken, and to the player's place when there is one. */
function useOpenOnceJoined(contest: Contest, privateCode: string | undefined): void {
  const navigation = useNavigation();
  const key = contestKey(contest);
  // Only a change of phase navigates; other updates of the flow are ignored. A flow that passes
  // through queued and then joined navigates twice: first by the contest's key with the request
  // id, then by the contestId that the flow reports.
  useListen(joinNotifierProvider(key), ({ phase, requestId, contestId }, before) => {
    if (phase === before.phase) return;
    if (phase === 'queued' && requestId) {
      navigation.go('tournament', { ...key, privateCode }, { contestRequestId: requestId });
    }
    if (phase === 'joined') navigation.go('tournament', { id: contestId, privateCode }, { justJoined: true });
  });
}

/** A player who has joined on another phone goes to the contest's page, instead of paying again. */
function useOpenIfJoinedElsewhere(
  contest: Contest,
  privateCode: string | undefined,
  isPaying: boolean,
): void {
  const navigation = useNavigation();
  // Leaves out a join that is running or done here, since useOpenOnceJoined navigates for those,
  // and a second navigation would drop its justJoined or contestRequestId.
  const hasNotJoinedHere = useProvider(
    joinNotifierProvider(contest),
    (flow) => !isJoining(flow) && flow.phase !== 'joined',
  );
  const { id, entry } = contest;
  const isIn = entry !== null && hasNotJoinedHere && !isPaying;
  // Depends on the boolean and not on the entry, so a refresh that brings a new entry object does
  // not navigate again.
  useEffect(() => {
    if (isIn) navigation.go('tournament', { id, privateCode });
  }, [navigation, isIn, id, privateCode]);
}

export function ContestFigure({ contest }: { readonly contest: Contest }) {
  // Falls back to the contest it was given until the provider has data.
  const { data: latest = contest } = useProvider(contestStateNotifierProvider(contest));
  const joining = useProvider(joinNotifierProvider(contest), isJoining);
  const isPaying = useIsPaying(payerOf(contest));
  // Missing money does not count during a join or a payment, so the figure does not turn sad over
  // a sum that is just being paid.
  const isShort = latest.fee.missing > NO_MONEY && !joining && !isPaying;
  return <DrawerFigure isSad={isShort || !(latest.entry || mayJoin(latest))} />;
}
