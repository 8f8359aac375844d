import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

const MONITORING = 'https://browser-intake-datadoghq.com';

const hashOf = (text: string) => `'sha256-${createHash('sha256').update(text).digest('base64')}'`;

/** The scripts or styles that the page itself holds. */
const inlined = (page: string, tag: 'script' | 'style') =>
  [...page.matchAll(new RegExp(`<${tag}\\b[^>]*>([^]+?)</${tag}>`, 'g'))].map(([, text = '']) =>
    hashOf(text),
  );

/** Other places that the app asks for data. */
function servers({ VITE_API_BASE_ADDRESS, VITE_ASSET_HOST, VITE_MONITORING_TOKEN }: Record<string, string>) {
  const addresses = [VITE_API_BASE_ADDRESS, VITE_ASSET_HOST, VITE_MONITORING_TOKEN && MONITORING];
  return addresses.flatMap((address) => (address && URL.canParse(address) ? [new URL(address).origin] : []));
}

/** Lets the built page run nothing but its own code: a foreign script could read the player's session. */
export function contentPolicy(): Plugin {
  let settings: Record<string, string>;
  return {
    name: 'tarvelin-content-policy',
    apply: 'build',
    configResolved({ env }) {
      settings = env;
    },
    transformIndexHtml: {
      order: 'post',
      handler(page) {
        const policy = {
          'default-src': ["'self'"],
          'script-src': ["'self'", ...inlined(page, 'script')],
          // The code's field makes an empty style element, and writes its rules into it afterwards.
          'style-src': ["'self'", hashOf(''), ...inlined(page, 'style')],
          'img-src': ["'self'", 'data:', 'https:'],
          'font-src': ["'self'", 'data:'],
          'connect-src': ["'self'", ...servers(settings)],
          'media-src': ["'self'", ...servers(settings)],
          'object-src': ["'none'"],
          'base-uri': ["'none'"],
          'form-action': ["'none'"],
        };
        const content = Object.entries(policy).map(([kind, sources]) => `${kind} ${sources.join(' ')}`);
        const attrs = { 'http-equiv': 'Content-Security-Policy', content: content.join('; ') };
        return [{ tag: 'meta', attrs, injectTo: 'head-prepend' }];
      },
    },
  };
}
