import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';

/** Lays something that is not the app's over the whole app. Returns how to take it away. */
export function coverApp(view: ReactNode): () => void {
  const stage = document.getElementById('stage') ?? document.body;
  const covered = [...stage.children].filter(
    (child): child is HTMLElement => child instanceof HTMLElement && !child.inert,
  );
  const place = document.createElement('div');
  const root = createRoot(place);
  for (const child of covered) child.inert = true;
  stage.append(place);
  root.render(view);
  return () => {
    for (const child of covered) child.inert = false;
    root.unmount();
    place.remove();
  };
}
