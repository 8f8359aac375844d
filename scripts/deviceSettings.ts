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

const FOLDER = { form: 'a web address with a slash at its end', pattern: /^https?:\/\/\S+\/$/ };
const PAGE = { form: 'a web address', pattern: /^https?:\/\/\S+$/ };

/** How settings are written. The others are names that a service has given. */
const FORMS = {
  VITE_API_BASE_ADDRESS: {
    form: 'a web address without a slash at its end',
    pattern: /^https?:\/\/\S*[^\s/]$/,
  },
  VITE_ASSET_HOST: FOLDER,
  VITE_DOWNLOAD_HOST: FOLDER,
  VITE_LINK_HOST: { form: 'a bare name such as "example.com"', pattern: /^[\w-]+(\.[\w-]+)+$/ },
  VITE_SUPPORT_ADDRESS: { form: 'a mail address', pattern: /^[^\s@:]+@[^\s@]+$/ },
  VITE_COMMUNITY_CHAT: PAGE,
  VITE_INSTAGRAM: PAGE,
  VITE_DISCORD: PAGE,
  VITE_YOUTUBE: PAGE,
  VITE_TWITTER: PAGE,
  VITE_PAYMENT_ENVIRONMENT: { form: '"production" or "sandbox"', pattern: /^(production|sandbox)$/ },
};

const list = new Intl.ListFormat('en');

/** Why these settings cannot be built in, in a sentence. */
export function faultIn(settings: Readonly<Record<string, string>>): string | undefined {
  const missing = Object.entries(NEEDED).filter(([name]) => !settings[name]);
  if (missing.length > 0) {
    const wanted = list.format(missing.map(([name, meaning]) => `${name} (${meaning})`));
    return `A build for phones needs ${wanted}, in the environment or in .env.device.`;
  }
  for (const [name, { form, pattern }] of Object.entries(FORMS)) {
    const value = settings[name];
    if (value && !pattern.test(value)) return `${name} has to be ${form}, but is "${value}".`;
  }
}

/** Ends a build for phones with a wrong setting, and tells the Android project the host of the app's links. */
export function deviceSettings(): Plugin {
  let linkHost: string;
  return {
    name: 'tarvelin-device-settings',
    apply: 'build',
    configResolved({ env }) {
      // A blank one counts as none in the app, too.
      for (const name in env) if (/^\s*$/.test(env[name])) delete env[name];
      const fault = faultIn(env);
      if (fault) {
        const error = new Error(fault);
        error.stack = fault;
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
