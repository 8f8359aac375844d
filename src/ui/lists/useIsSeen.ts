import { type RefObject, useEffect, useState } from 'react';
import { isCovered } from '../../navigation/covered.ts';

/** How often an element in view checks whether it is covered. */
const LOOK_AGAIN_EVERY_MS = 250;

/** True while at least this share of the element is in view and neither a page nor a popup lies over it. */
export function useIsSeen(target: RefObject<HTMLElement | null>, share: number, isOn: boolean): boolean {
  const [isSeen, setIsSeen] = useState(false);
  useEffect(() => {
    const element = target.current;
    if (!isOn || !element) return;
    let isInView = false;
    const look = () => setIsSeen(isInView && !isCovered(element));
    const sight = new IntersectionObserver(
      (entries) => {
        isInView = entries.at(-1)!.intersectionRatio >= share;
        look();
      },
      { threshold: share },
    );
    sight.observe(element);
    const timer = setInterval(look, LOOK_AGAIN_EVERY_MS);
    return () => {
      sight.disconnect();
      clearInterval(timer);
      setIsSeen(false);
    };
  }, [target, share, isOn]);
  return isSeen;
}
