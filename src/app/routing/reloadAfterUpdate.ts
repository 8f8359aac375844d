const RELOADED = 'reloaded-for';

/**
 * When code cannot be loaded, a newer version of the app may have replaced it. Then this reloads the app once, and
 * returns true.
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
