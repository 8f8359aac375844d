import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useContainer, useListen, useProvider } from '../../container/react.ts';
import { useNavigation } from '../../navigation/navigation.ts';
import { trackEvent } from '../../services/analytics.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { formatNumber } from '../../ui/text/formatNumber.ts';
import { useText } from '../../ui/text/useText.tsx';
import { NO_MONEY } from '../../value/paise.ts';
import type { Contest } from '../contest.ts';
import type { ContestSlotTypeEnum } from '../contestSlots.ts';
import { contestStateNotifierProvider } from '../data/contestState.ts';
import { contestKey } from '../rules/contestKey.ts';
import { ribbonOff } from '../rules/entryFee.ts';
import { mayJoin } from '../rules/mayJoin.ts';
import { AddCashView } from './AddCashView.tsx';
import { ClosedView } from './ClosedView.tsx';
import css from './JoinDrawer.module.css';
import { JoinView } from './JoinView.tsx';
import { joinNotifierProvider } from './join.ts';
import { useJoinLayer } from './joinLayers.ts';
import { isJoining } from './joinMachine.ts';
import { useEntryPayment } from './useEntryPayment.ts';
import { useFreshContest } from './useFreshContest.ts';
import { useAskAgain } from './useWayToPlace.ts';
import { warnBeforeJoining } from './warnBeforeJoining.ts';

/** What both views of the drawer are given. */
export interface EntryViewProps {
  readonly contest: Contest;
  readonly slot: ContestSlotTypeEnum | undefined;
  /** Nobody joins or pays by figures that may be old. */
  readonly figures: 'loading' | 'fresh' | 'failed';
  readonly onReload: () => void;
  readonly isJoining: boolean;
  readonly onJoin: () => void;
}

interface JoinDrawerProps {
  readonly contest: Contest;
  readonly privateCode?: string | undefined;
  readonly slot?: ContestSlotTypeEnum | undefined;
  readonly onReplaced: () => void;
}

/** What an entry costs, with the button that joins, or with the one that pays what is missing and then joins. */
export function JoinDrawer({ contest: listed, privateCode, slot, onReplaced }: JoinDrawerProps) {
  const say = useText();
  const container = useContainer();
  const { contest: latest, figures, reload } = useFreshContest(listed);
  const joining = useProvider(joinNotifierProvider(listed), isJoining);
  const isPaying = useEntryPayment(listed);
  // While something runs for it, the drawer keeps the figures with which it was begun.
  const [contest, show] = useState(latest);
  if (!joining && !isPaying && contest !== latest) show(latest);

  useEffect(() => {
    trackEvent(container, 'sawJoinContestBottomSheet');
  }, [container]);
  useAskAgain(listed);
  useJoinLayer(onReplaced);
  useWarnings(listed, joining || isPaying);
  useWayIn(listed);

  const { fee, entry } = contest;
  const isClosed = !joining && !isPaying && !entry && !mayJoin(contest);
  const View = fee.missing > NO_MONEY ? AddCashView : JoinView;
  const off = isClosed ? undefined : ribbonOff(fee);
  return (
    <section className={css.drawer}>
      {off !== undefined && (
        <p className={css.ribbon}>
          <span>{say('joinDrawer.off', formatNumber(off))}</span>
        </p>
      )}
      <i className={css.handle} />
      {isClosed ? (
        <ClosedView contest={contest} />
      ) : (
        <View
          contest={contest}
          slot={slot}
          figures={isPaying ? 'loading' : figures}
          onReload={reload}
          isJoining={joining}
          onJoin={() => container.notifier(joinNotifierProvider(listed)).join(latest, privateCode)}
        />
      )}
    </section>
  );
}

/** What speaks against joining. The player need not wait for it, and once he has joined there is no word of it. */
function useWarnings(contest: Contest, isUnderWay: boolean): void {
  const container = useContainer();
  const isWanted = useRef(true);
  if (isUnderWay) isWanted.current = false;
  const warn = useEffectEvent(() => warnBeforeJoining(container, contest, () => isWanted.current));
  useEffect(() => {
    if (isWanted.current) warn();
    return () => {
      isWanted.current = false;
    };
  }, []);
}

/** Goes to the contest's page as soon as the request is taken, and to the player's place when there is one. */
function useWayIn(contest: Contest): void {
  const navigation = useNavigation();
  const key = contestKey(contest);
  useListen(joinNotifierProvider(key), ({ phase, requestId, contestId }, before) => {
    if (phase === before.phase) return;
    if (phase === 'queued' && requestId) navigation.go('tournament', key, { contestRequestId: requestId });
    if (phase === 'joined') navigation.go('tournament', { id: contestId }, { justJoined: true });
  });
}

/** The player looks over the drawer's edge. His mood tells whether there is a place and enough money for it. */
export function DrawerFigure({ contest }: { contest: Contest }) {
  const { data: latest = contest } = useProvider(contestStateNotifierProvider(contest));
  const isSad = latest.fee.missing > NO_MONEY || !(latest.entry || mayJoin(latest));
  return <Picture name={isSad ? 'people/peek_sad.svg' : 'people/peek_keen.svg'} className={css.player} />;
}
