import { type RefObject, useEffect, useState } from 'react';

/** How much of a page has to go before its name is missed, as a share of the view's width. */
const NAME_IS_GONE = 0.3;

/** Whether the head of a page is scrolled away. */
export function useIsScrolled(view: RefObject<HTMLElement | null>): boolean {
  const [isScrolled, setIsScrolled] = useState(false);
  useEffect(() => {
    const scrolled = view.current!;
    const look = () => setIsScrolled(scrolled.scrollTop > scrolled.clientWidth * NAME_IS_GONE);
    scrolled.addEventListener('scroll', look, { passive: true });
    return () => scrolled.removeEventListener('scroll', look);
  }, [view]);
  return isScrolled;
}
