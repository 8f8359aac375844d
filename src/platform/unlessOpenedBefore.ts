const STORAGE_KEY = 'followed-link';

/** The phone reports the link that started the app again after every reload. Only the first time counts. */
export function unlessOpenedBefore(link: string | undefined): string | undefined {
  if (!link || sessionStorage.getItem(STORAGE_KEY) === link) return undefined;
  sessionStorage.setItem(STORAGE_KEY, link);
  return link;
}
