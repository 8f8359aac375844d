import type { ReactNode } from 'react';
import { createRoot } from 'react-dom/client';

/** Covers the whole app with a view that is not part of it. Returns a function that removes it. */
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
