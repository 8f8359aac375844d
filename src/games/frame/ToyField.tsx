import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { useContainer, useNotifier } from '../../container/react.ts';
import { platformProvider } from '../../platform/platform.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Drawing } from '../../ui/pictures/Drawing.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { PlayableToy } from '../PlayableToy.ts';
import { isPausedAt } from '../rules/gameTime.ts';
import { type ToyAnswer, ToyRun } from '../rules/toyRun.ts';
import { followHand } from './followHand.ts';
import { type RoundKey, roundPlayNotifierProvider } from './roundPlay.ts';
import css from './ToyField.module.css';
import { type PoseOf, ToyStage } from './toyStage.ts';
import { streakSound, useFeedback } from './useFeedback.ts';

const FIELD_HEIGHT = 360;
/** Each report is stored, and some toys are dealt something new every few steps. */
const REPORT_DEALT_EVERY_MS = 500;

const StageScope = createContext<ToyStage | undefined>(undefined);

function useStage(): ToyStage {
  const stage = useContext(StageScope);
  if (!stage) throw new Error('This view stands outside a toy');
  return stage;
}

/** Renders again when the selected value changes. Select a part of the state; a new object would render each frame. */
export function useToy<State, T>(select: (state: State) => T): T {
  const stage = useStage();
  return useSyncExternalStore(stage.changes.subscribe, () => select(stage.state as State));
}

interface MovingProps<State> {
  /** Where the thing is, by the toy's state. Undefined hides it. */
  readonly pose: PoseOf<State>;
  readonly className?: string | undefined;
  readonly children?: ReactNode;
}

/**
 * A thing of a toy that moves in each frame, without a render:
 *
 *   <Moving pose={(state: QuickCarromState) => state.coin} className={css.coin}>
 *     <Drawing of={coin} label="coin" />
 *   </Moving>
 */
export function Moving<State>({ pose, className, children }: MovingProps<State>) {
  const stage = useStage();
  const element = useRef<HTMLDivElement>(null);
  const latest = useRef(pose);
  latest.current = pose;
  useLayoutEffect(() => stage.add(element.current!, (state) => latest.current(state as State)), [stage]);
  return (
    <div ref={element} className={classes(css.moving, className)}>
      {children}
    </div>
  );
}

/** The board of a toy in its frame, as `tray` draws it in art/. */
export const ToyTray = ({ of }: { readonly of: string }) => <Drawing of={of} className={css.tray} />;

interface ToyFieldProps {
  readonly toy: PlayableToy;
  readonly round: RoundKey;
  /** How much of the round was dealt before the page was opened anew. */
  readonly dealtBefore: number;
  /** The end of the round by the steady clock. Later touches do not count. */
  readonly endsAtMs: number;
  /** Called when a frame has changed the score, with the time of the last answer by the steady clock. */
  readonly onPoints: ((points: number, steadyMs: number, dealtCount: number) => void) | undefined;
  readonly onDealt: (dealtCount: number) => void;
}

/** Runs a toy in sixty steps a second, whatever the phone's frame rate is. */
export function ToyField({ toy, round, dealtBefore, endsAtMs, onPoints, onDealt }: ToyFieldProps) {
  const say = useText();
  const container = useContainer();
  const notifier = useNotifier(roundPlayNotifierProvider(round));
  const field = useRef<HTMLDivElement>(null);
  const origin = useRef<HTMLDivElement>(null);
  const [run] = useState(() => {
    const atMs = notifier.timeAt(performance.now());
    return new ToyRun(toy.rules(container, round), round, { dealtCount: dealtBefore, atMs });
  });
  const [stage] = useState(() => new ToyStage(run.latest));
  const [lacksSensor, setLacksSensor] = useState(false);

  const giveFeedback = useFeedback();
  const settle = (answers: readonly ToyAnswer[]) => {
    const points = answers.reduce(
      (sum, { verdict, atMs }) => sum + (verdict === 'pardoned' ? 0 : notifier.answer(verdict, atMs)),
      0,
    );
    const { verdict, atMs } = answers.at(-1)!;
    if (points !== 0) onPoints?.(points, atMs + notifier.state.clock.pausedForMs, run.dealtCount);
    const { pulse = verdict === 'right' ? 'success' : 'error', sound } = toy.feedback?.[verdict] ?? {};
    const streak = verdict === 'pardoned' ? [] : [streakSound(points)];
    giveFeedback(pulse, ...streak, ...(sound ? [sound] : []));
  };
  useEffect(() => {
    const sounds = Object.values(toy.feedback ?? {}).flatMap(({ sound }) => sound ?? []);
    container.read(soundEffectServiceProvider).prepare(...sounds);
  }, [toy, container]);
  const dealt = useRef({ count: -1, toldAtMs: Number.NEGATIVE_INFINITY });
  const play = useEffectEvent((nowMs: number) => {
    const answers = run.playTo(notifier.timeAt(Math.min(nowMs, endsAtMs)));
    stage.show(run.previous, run.latest, run.progress);
    if (answers.length > 0) settle(answers);
    const { count, toldAtMs } = dealt.current;
    // A practice begins anew with the first, which may come from the server.
    const isTooSoon = count > 0 && nowMs - toldAtMs < REPORT_DEALT_EVERY_MS;
    if (run.dealtCount === count || isTooSoon) return;
    dealt.current = { count: run.dealtCount, toldAtMs: nowMs };
    onDealt(run.dealtCount);
  });
  useEffect(() => {
    let frame = requestAnimationFrame(function draw(nowMs) {
      frame = requestAnimationFrame(draw);
      play(nowMs);
    });
    return () => cancelAnimationFrame(frame);
  }, []);

  useLayoutEffect(() => {
    const measure = () => {
      const { offsetHeight, offsetWidth } = field.current!;
      const unitPx = Math.min(offsetHeight / FIELD_HEIGHT, offsetWidth / (toy.needsWidth ?? 0));
      field.current!.style.setProperty('--unit', `${unitPx}px`);
      stage.resize(unitPx);
    };
    measure();
    const size = new ResizeObserver(measure);
    size.observe(field.current!);
    return () => size.disconnect();
  }, [stage, toy]);

  useEffect(() => {
    const isPaused = (steadyMs: number) => isPausedAt(notifier.state.clock, steadyMs);
    const leaveHand = followHand(field.current!, origin.current!, (touch, steadyMs) => {
      // Without this a touch made during a pause would count at its end.
      const counted = isPaused(steadyMs) ? { ...touch, kind: 'lost' as const } : touch;
      run.add({ touch: counted, atMs: notifier.timeAt(steadyMs) });
    });
    if (!toy.feelsTurns) return leaveHand;
    const { gyroscope } = container.read(platformProvider);
    const leavePhone = gyroscope.subscribe(
      (turn) => {
        const now = performance.now();
        if (!isPaused(now)) run.add({ turn, atMs: notifier.timeAt(now) });
      },
      () => setLacksSensor(true),
    );
    return () => {
      leaveHand();
      leavePhone();
    };
  }, [toy, container, run, notifier]);
  // The toy's views follow the stage, and need no render when the score changes.
  const view = useMemo(
    () => (
      <StageScope value={stage}>
        <toy.Toy />
      </StageScope>
    ),
    [toy, stage],
  );
  return (
    <div ref={field} className={css.field}>
      <div ref={origin} className={classes(css.origin, toy.isOnBoard && css.board)}>
        {view}
        {lacksSensor && <p className={classes(surface.cut, css.noSensor)}>{say('round.noMotionSensor')}</p>}
      </div>
    </div>
  );
}
