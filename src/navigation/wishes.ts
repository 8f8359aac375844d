import type { Place } from './pageTable.ts';

interface Wish {
  readonly place: Place;
  readonly extra: object | undefined;
  readonly settle: (isOpen: boolean) => void;
}

interface WishesOptions {
  readonly canOpen: (place: Place) => boolean;
  /** Says whether the player may see the page at all. */
  readonly open: (place: Place, extra: object | undefined) => boolean;
}

/** Pages that a notification or a link asks for, perhaps before the player can see them. The newest wish counts. */
export function createWishes({ canOpen, open }: WishesOptions) {
  let wish: Wish | undefined;

  /** To be called whenever the player may have got further. */
  function fulfil(): void {
    if (!wish || !canOpen(wish.place)) return;
    const { place, extra, settle } = wish;
    wish = undefined;
    settle(open(place, extra));
  }

  /** Gives false when the page has not opened. */
  function add(place: Place, extra: object | undefined): Promise<boolean> {
    wish?.settle(false);
    return new Promise((settle) => {
      wish = { place, extra, settle };
      fulfil();
    });
  }

  return { add, fulfil };
}
