import type { GyroscopePort, PhoneTurn } from '../gyroscope.ts';

/** The web view's own sensors. Their types are not among those of the browser. */
interface Sensor extends EventTarget {
  readonly x: number;
  readonly y: number;
  readonly z: number;
  readonly timestamp: number;
  start(): void;
  stop(): void;
}
type SensorName = 'Gyroscope' | 'Accelerometer';
type SensorClass = new (options: { frequency: number; referenceFrame: 'screen' }) => Sensor;

/** Longer gaps between two readings count as this long. */
const MAX_GAP_MS = 100;
/** How much of each new reading counts: a hand shakes, and gravity is felt together with that. */
const NEW_READING_WEIGHT = 0.4;

export const gyroscope: GyroscopePort = {
  subscribe(listener, onMissing) {
    const life = new AbortController();
    const followGravity = () => follow('Accelerometer', turnsOfGravity(listener), onMissing, life.signal);
    // Many cheap phones have no gyroscope.
    follow('Gyroscope', turnsOfRates(listener), followGravity, life.signal);
    return () => life.abort();
  },
};

function follow(
  name: SensorName,
  onReading: (sensor: Sensor) => void,
  onMissing: () => void,
  signal: AbortSignal,
): void {
  if (signal.aborted) return;
  const SensorOfName = (globalThis as { [Name in SensorName]?: SensorClass })[name];
  try {
    const sensor = new SensorOfName!({ frequency: 60, referenceFrame: 'screen' });
    sensor.addEventListener('reading', () => onReading(sensor), { signal });
    sensor.addEventListener('error', onMissing, { signal, once: true });
    signal.addEventListener('abort', () => sensor.stop());
    sensor.start();
  } catch {
    onMissing();
  }
}

/** A gyroscope tells how fast the phone turns around the axes that point to the right and up on its screen. */
function turnsOfRates(listener: (turn: PhoneTurn) => void): (sensor: Sensor) => void {
  let lastMs: number | undefined;
  return ({ x, y, timestamp }) => {
    const gapMs = timestamp - (lastMs ?? timestamp);
    lastMs = timestamp;
    const seconds = Math.min(gapMs, MAX_GAP_MS) / 1000;
    listener({ right: y * seconds, down: x * seconds });
  };
}

function turnsOfGravity(listener: (turn: PhoneTurn) => void): (sensor: Sensor) => void {
  let held: PhoneTurn | undefined;
  return ({ x, y, z }) => {
    const now = { right: Math.atan2(-x, Math.hypot(y, z)), down: Math.atan2(y, z) };
    held ??= now;
    const turn = {
      right: (now.right - held.right) * NEW_READING_WEIGHT,
      down: shortWay(now.down - held.down) * NEW_READING_WEIGHT,
    };
    held = { right: held.right + turn.right, down: held.down + turn.down };
    listener(turn);
  };
}

const shortWay = (angle: number) => angle - 2 * Math.PI * Math.round(angle / (2 * Math.PI));
