import { type RefObject, useEffect, useState } from 'react';

/** Whether the head of a page is scrolled away. `share`: how much of it has to go, in widths of the view. */
export function useIsScrolled(view: RefObject<HTMLElement | null>, share = 0.3): boolean {
  const [isScrolled, setIsScrolled] = useState(false);
  useEffect(() => {
    const scrolled = view.current!;
    const look = () => setIsScrolled(scrolled.scrollTop > scrolled.clientWidth * share);
    scrolled.addEventListener('scroll', look, { passive: true });
    return () => scrolled.removeEventListener('scroll', look);
  }, [view, share]);
  return isScrolled;
}
