const FOLLOWED = 'followed-link';

/** The phone names the link that started the app again and again, also after the page was loaded anew. It counts once. */
export function unlessFollowed(link: string | undefined): string | undefined {
  if (!link || sessionStorage.getItem(FOLLOWED) === link) return undefined;
  sessionStorage.setItem(FOLLOWED, link);
  return link;
}
