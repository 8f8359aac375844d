import { type RefObject, useEffect } from 'react';

/** The keyboard came up: the field that is typed in goes to the top, with what follows it below. */
export function useFieldInView(view: RefObject<HTMLElement | null>): void {
  useEffect(() => {
    const element = view.current!;
    const observer = new ResizeObserver(() => {
      const field = document.activeElement;
      if (element.contains(field) && field?.matches('input, textarea'))
        field.scrollIntoView({ block: 'start' });
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, [view]);
}
