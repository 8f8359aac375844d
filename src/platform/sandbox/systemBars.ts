import type { SystemBarsPort } from '../systemBars.ts';
import { answerAs, record, subscribeToSetting } from './phone.ts';

const EDGES = ['top', 'right', 'bottom', 'left'] as const;
type Insets = Readonly<Partial<Record<(typeof EDGES)[number], number>>>;

let insets: Insets = {};
let isVisible = true;

/** A light frame that shows how far they reach. */
function drawFrame(): void {
  if (document.getElementById('sandbox-bars')) return;
  const frame = document.createElement('div');
  frame.id = 'sandbox-bars';
  frame.className = 'phone';
  frame.style.cssText = 'border: solid #ffffff30; border-width: var(--safe); pointer-events: none';
  document.body.append(frame);
}

/** What lies over the screen's edges: the clock, the phone's own keys, and at the side the camera hole. */
function show(): void {
  const { style } = document.documentElement;
  for (const edge of EDGES) {
    const isBar = edge === 'top' || edge === 'bottom';
    const width = isBar && !isVisible ? 0 : (insets[edge] ?? 0);
    style.setProperty(`--safe-${edge}`, `${width}px`);
  }
  drawFrame();
}

/** The setting "insets" says how far they reach: { "insets": { "top": 32, "bottom": 48, "left": 40 } } */
subscribeToSetting<Insets>('insets', {}, (wanted) => {
  if (Object.keys(wanted).length + Object.keys(insets).length === 0) return;
  insets = wanted;
  show();
});

export const systemBars: SystemBarsPort = {
  setVisible: (wanted) =>
    answerAs('systemBars', () => {
      isVisible = wanted;
      show();
      return record('systemBars', wanted);
    }),
};
