/*
 * Draws the notifications as buttons in a React root of their own, made on the first call and used
 * again afterwards.
 */
import { createRoot } from 'react-dom/client';
import css from './drawTray.module.css';
import type { TrayEntry } from './tray.ts';

let root: ReturnType<typeof createRoot> | undefined;

/** Outside the app's own root, as the phone draws it. */
export function drawTray(shown: readonly TrayEntry[], onTap: (shown: TrayEntry) => void): void {
  // A second root would add another tray to the page instead of updating the first.
  if (!root) {
    const place = document.createElement('div');
    place.className = 'phone';
    // The layer itself lets taps through to what lies beneath.
    place.style.pointerEvents = 'none';
    document.body.append(place);
    root = createRoot(place);
  }
  root.render(
    <aside className={css.tray} aria-label="Notifications">
      {shown.map((entry) => (
        <button key={`${entry.by} ${entry.payload}`} type="button" onClick={() => onTap(entry)}>
          <b>{entry.title}</b> {entry.text}
        </button>
      ))}
    </aside>,
  );
}
