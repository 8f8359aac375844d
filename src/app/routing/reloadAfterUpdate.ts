const RELOADED = 'reloaded-for';

/**
 * Code that cannot be loaded may have made way for a newer app. Then one reload brings that, and the pages
 * come back by themselves. Says whether it does so.
 */
export async function reloadAfterUpdate(): Promise<boolean> {
  const entry = document.querySelector<HTMLScriptElement>('script[type="module"][src]')?.getAttribute('src');
  try {
    const page = await (await fetch(import.meta.env.BASE_URL, { cache: 'no-store' })).text();
    if (!entry || page.includes(entry) || sessionStorage.getItem(RELOADED) === entry) return false;
    sessionStorage.setItem(RELOADED, entry);
    location.reload();
    return true;
  } catch {
    return false;
  }
}
