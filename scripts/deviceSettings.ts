import type { Plugin } from 'vite';

/** What a build for phones cannot do without, and what each setting names. */
const NEEDED = {
  VITE_API_BASE_ADDRESS: 'the API',
  VITE_ASSET_HOST: 'the folder of large files such as music',
  VITE_LINK_HOST: 'the web site whose links open the app',
  VITE_SUPPORT_ADDRESS: "the support's mail address",
  VITE_COMMUNITY_CHAT: "the players' chat",
  VITE_PAYMENT_ENVIRONMENT: '"production", or "sandbox" to pay with play money',
  VITE_PAYMENT_MERCHANT: 'the account that payments go to',
  VITE_PAYMENT_CLIENT: "the payment provider's name for this app",
};

const list = new Intl.ListFormat('en');

/** Ends a build for phones that lacks a setting, and tells the Android project the host of the app's links. */
export function deviceSettings(): Plugin {
  let linkHost: string;
  return {
    name: 'tarvelin-device-settings',
    apply: 'build',
    configResolved({ env }) {
      const missing = Object.entries(NEEDED).filter(([name]) => !env[name]);
      if (missing.length > 0) {
        const wanted = list.format(missing.map(([name, meaning]) => `${name} (${meaning})`));
        const error = new Error(`A build for phones needs ${wanted}, in the environment or in .env.device.`);
        error.stack = error.message;
        throw error;
      }
      linkHost = env.VITE_LINK_HOST;
    },
    generateBundle() {
      // Copied into the Android project with the pages. app/build.gradle reads it there.
      this.emitFile({ type: 'asset', fileName: 'link-host.txt', source: linkHost });
    },
  };
}
