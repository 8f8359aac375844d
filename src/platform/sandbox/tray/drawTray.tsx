import { createRoot } from 'react-dom/client';
import css from './drawTray.module.css';
import type { Shown } from './tray.ts';

let root: ReturnType<typeof createRoot> | undefined;

/** Above the screen, where the app has no say. */
export function drawTray(shown: readonly Shown[], onTap: (shown: Shown) => void): void {
  if (!root) {
    const place = document.createElement('div');
    place.className = 'phone';
    place.style.pointerEvents = 'none';
    document.body.append(place);
    root = createRoot(place);
  }
  root.render(
    <aside className={css.tray} aria-label="Notifications">
      {shown.map((one) => (
        <button key={`${one.by} ${one.payload}`} type="button" onClick={() => onTap(one)}>
          <b>{one.title}</b> {one.text}
        </button>
      ))}
    </aside>,
  );
}
