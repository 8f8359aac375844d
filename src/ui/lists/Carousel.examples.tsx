/*
 * Shows the carousel in two setups: an endless one that advances every 4 seconds, and one that
 * stops at its ends and shrinks the pages beside the middle. In the first, each reported page
 * change goes into state, from which the dots and the printed page and reason are drawn.
 */
import { useState } from 'react';
import { Board } from '../boards/Board.tsx';
import { OutlinedButton } from '../controls/OutlinedButton.tsx';
import type { Examples } from '../examples.ts';
import { Carousel, type CarouselPageChangeReason } from './Carousel.tsx';
import { PageDots } from './PageDots.tsx';

const pages = [0, 1, 2, 3].map((page) => (
  <Board key={page} roomy>
    Page {page}
  </Board>
));
const three = pages.slice(0, 3);

function Endless() {
  // The reason stays missing until the carousel reports its first change.
  const [shown, setShown] = useState<[number, CarouselPageChangeReason?]>([1]);
  const [items, setItems] = useState(three);
  return (
    <>
      <Carousel
        label="Pages"
        items={items}
        ratio={3}
        initialPage={1}
        advanceEveryMs={4000}
        onPageChange={(page, reason) => setShown([page, reason])}
      />
      <PageDots count={items.length} index={shown[0]} />
      <output>{shown.join(' ')}</output>
      <OutlinedButton onTap={() => setItems(pages)}>One more page</OutlinedButton>
    </>
  );
}

export default {
  Endless: () => <Endless />,
  'With an end': () => <Carousel label="Pages" items={three} ratio={3} endless={false} enlargeCentre />,
} satisfies Examples;
