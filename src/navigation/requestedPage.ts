import type { Place } from './pageTable.ts';

interface Request {
  readonly place: Place;
  readonly extra: object | undefined;
  readonly settle: (isOpen: boolean) => void;
}

interface RequestedPageOptions {
  readonly canOpen: (place: Place) => boolean;
  /** Returns whether the player may see the page. */
  readonly open: (place: Place, extra: object | undefined) => boolean;
}

/**
 * Holds the page that a notification or a link asks for until the player may see it. Only the newest request counts.
 */
export function createRequestedPage({ canOpen, open }: RequestedPageOptions) {
  let pending: Request | undefined;

  /** To be called whenever another page is on top. */
  function openIfAllowed(): void {
    if (!pending || !canOpen(pending.place)) return;
    const { place, extra, settle } = pending;
    pending = undefined;
    settle(open(place, extra));
  }

  /** Resolves to false if the page does not open. */
  function request(place: Place, extra: object | undefined): Promise<boolean> {
    pending?.settle(false);
    return new Promise((settle) => {
      pending = { place, extra, settle };
      openIfAllowed();
    });
  }

  return { request, openIfAllowed };
}
