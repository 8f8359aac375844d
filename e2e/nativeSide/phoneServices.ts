/*
 * Answers the page's plug-in calls with what a phone would say. `NativeSide` looks a function up
 * by plug-in and method, passes it the options of the call and sends the resolved value back as a
 * success. Preferences and secrets live in two maps for as long as the returned object does,
 * whereas documents, configuration and web requests are fetched from the sandbox anew at each
 * call. Field names in the answers are not free: `NativeSide` notes a fault for one that the
 * plug-in's source does not name.
 */
import type { AppPlugin } from '@capacitor/app';
import type { CapacitorHttp } from '@capacitor/core';
import type { DevicePlugin } from '@capacitor/device';
import type { FileTransferPlugin } from '@capacitor/file-transfer';
import type { LocalNotificationsPlugin } from '@capacitor/local-notifications';
import type { NetworkPlugin } from '@capacitor/network';
import type { PreferencesPlugin } from '@capacitor/preferences';
import type {
  AddCollectionSnapshotListenerCallbackEvent as CollectionEvent,
  AddDocumentSnapshotListenerCallbackEvent as DocumentEvent,
} from '@capacitor-firebase/firestore';
import type { FirebaseMessagingPlugin } from '@capacitor-firebase/messaging';
import type { FirebaseRemoteConfigPlugin } from '@capacitor-firebase/remote-config';
import { KABIR } from '../../sandbox/accounts/players.ts';
import { hosted } from '../../src/platform/sandbox/hosted.ts';

/**
 * `link` is a function because the services are made once, while each start of the app can bring
 * another link.
 */
interface Surroundings {
  /** The address of the backend. */
  readonly sandbox: string;
  /** The link that has started the app. */
  readonly link: () => string | undefined;
  /** Has a plug-in tell the app of an event. */
  readonly tell: (plugin: string, event: string, news: object) => Promise<void>;
}

/**
 * The promise never settles, so the page's call stays open. An answer would tell the app that
 * something has happened, such as a finished installation.
 */
const never = () => new Promise<never>(() => {});

/**
 * What the plug-ins answer on a phone that has just got the app, by their names. Methods that are not here answer
 * nothing.
 */
export function phoneServices({ sandbox, link, tell }: Surroundings) {
  const preferences = new Map<string, string>();
  const secrets = new Map<string, string>();
  return {
    App: {
      getInfo: async () => ({ name: 'Tarvelin', id: 'app.tarvelin.client', version: '1.0.0', build: '1' }),
      // Without a link the answer is undefined, and `JSON.stringify` then leaves `data` out of the
      // message altogether.
      getLaunchUrl: async () => {
        const url = link();
        return url === undefined ? undefined : { url };
      },
      getState: async () => ({ isActive: true }),
    } satisfies Partial<AppPlugin>,

    AppInstaller: {
      prepare: async () => ({ path: 'file:///data/user/0/app.tarvelin.client/no_backup/update.apk' }),
      // The player still reads the phone's question.
      install: never,
    },

    CapacitorHttp: {
      async get({ url }) {
        // Addresses of the sandbox are fetched as they are, and all others are first mapped by
        // `hosted` to a path on it. The request leaves from Node, so routes set on the page do not
        // see it. The answer carries the address that was asked for, not the mapped one.
        const answer = await fetch(url.startsWith(sandbox) ? url : sandbox + hosted(url));
        const headers = Object.fromEntries(answer.headers);
        return { data: await answer.text(), status: answer.status, headers, url };
      },
    } satisfies Partial<typeof CapacitorHttp>,

    Device: { getId: async () => ({ identifier: '0123456789abcdef' }) } satisfies Partial<DevicePlugin>,

    FileTransfer: {
      async downloadFile({ url, path }) {
        const size = { bytes: 19_000_000, contentLength: 38_000_000, lengthComputable: true };
        // The app is told of 19 of 38 million bytes, which is half, before the download resolves.
        // Nothing is fetched or written, and the path comes back unchanged.
        await tell('FileTransfer', 'progress', { type: 'download', url, ...size });
        return { path };
      },
    } satisfies Partial<FileTransferPlugin>,

    FirebaseFirestore: {
      async addCollectionSnapshotListener({ reference, compositeFilter }: CollectionQuery) {
        // Only direct children belong to a collection. For the reference `a`, the path `a/1`
        // stays, but `a/1/b/2` goes, because its rest `1/b/2` holds another slash.
        const inCollection = (await readDocuments(sandbox)).filter(
          ({ path }) => path.startsWith(`${reference}/`) && !path.slice(reference.length + 1).includes('/'),
        );
        // Every constraint is taken as equality on a top-level field, and an empty list lets all
        // documents through. A time has become an object by now, so it equals no value here. The
        // answer is given once, and later changes are not sent.
        const snapshots = inCollection.filter(({ data }) =>
          compositeFilter.queryConstraints.every(({ fieldPath, value }) => data?.[fieldPath] === value),
        );
        return { snapshots } satisfies CollectionEvent<object>;
      },
      async addDocumentSnapshotListener({ reference }: { reference: string }) {
        const found = (await readDocuments(sandbox)).find(({ path }) => path === reference);
        // A document that does not exist still gets an answer, a snapshot whose data is null, so
        // the app need not wait for it.
        return { snapshot: found ?? snapshotOf(reference, null) } satisfies DocumentEvent<object>;
      },
    },

    FirebaseMessaging: {
      getToken: async () => ({ token: 'phone' }),
    } satisfies Partial<FirebaseMessagingPlugin>,

    FirebaseRemoteConfig: {
      addConfigUpdateListener: never,
      async getAll() {
        const config: Record<string, string> = await (await fetch(`${sandbox}/sandbox/config`)).json();
        // An entry `a: '1'` becomes `a: { value: '1', source: 2 }`. The keys stand under `values`,
        // whose content `NativeSide` does not check against the plug-in.
        const values = Object.entries(config).map(([key, value]) => [key, { value, source: 2 }]);
        return { values: Object.fromEntries(values) };
      },
    } satisfies Partial<FirebaseRemoteConfigPlugin>,

    LocalNotifications: {
      areEnabled: async () => ({ value: true }),
      checkPermissions: async () => ({ display: 'granted' }),
    } satisfies Partial<LocalNotificationsPlugin>,

    NativeCalls: { send: async () => ({ reply: [false] }) },

    Network: {
      getStatus: async () => ({ connected: true, connectionType: 'wifi' }),
    } satisfies Partial<NetworkPlugin>,

    PhoneNumber: { pick: async () => ({ number: KABIR }) },

    Preferences: {
      keys: async () => ({ keys: [...preferences.keys()] }),
      // Null survives as JSON, whereas undefined would drop the field from the answer.
      get: async ({ key }) => ({ value: preferences.get(key) ?? null }),
      // `Map.set` returns the map, and `void` keeps that out of the answer.
      set: async ({ key, value }) => void preferences.set(key, value),
      remove: async ({ key }) => void preferences.delete(key),
    } satisfies Partial<PreferencesPlugin>,

    SecureStorage: {
      internalGetItem: async ({ prefixedKey = '' }) => ({ data: secrets.get(prefixedKey) ?? null }),
      internalSetItem: async ({ prefixedKey = '', data = '' }) => void secrets.set(prefixedKey, data),
      internalRemoveItem: async ({ prefixedKey = '' }) => ({ success: secrets.delete(prefixedKey) }),
    },
  };
}

/** As the app asks for it: each constraint names a field and its value. */
interface CollectionQuery {
  readonly reference: string;
  readonly compositeFilter: {
    readonly queryConstraints: readonly { readonly fieldPath: string; readonly value: unknown }[];
  };
}

/**
 * The id is the last part of the path: `tournaments/1002` gives `1002`. A path without a slash is
 * its own id, since `lastIndexOf` gives -1 and the slice starts at 0.
 */
const snapshotOf = (path: string, data: Readonly<Record<string, unknown>> | null) => ({
  id: path.slice(path.lastIndexOf('/') + 1),
  path,
  data,
  metadata: { fromCache: false, hasPendingWrites: false },
});

/**
 * The sandbox keeps keys with this prefix, and the app asks without it: `twist/tournaments/1002`
 * is known to it as `tournaments/1002`.
 */
const DATABASE = 'twist/';

/**
 * Any string of this form in a document is turned into a time, however deep it lies. Fractions of
 * a second are lost: 1500 ms become 1 second and 0 nanoseconds.
 */
const TIME = /^\d{4}-\d\d-\d\dT.*Z$/;

/** The plug-in hands a time over in two numbers. */
const asPluginValue = (_: string, value: unknown) =>
  typeof value === 'string' && TIME.test(value)
    ? { __type__: 'timestamp', seconds: Math.floor(Date.parse(value) / 1000), nanoseconds: 0 }
    : value;

/**
 * Reads all documents at each call, so a change made through `sandbox.control` shows in the next
 * answer.
 */
async function readDocuments(sandbox: string) {
  const answer = await (await fetch(`${sandbox}/sandbox/documents`)).text();
  const { documents } = JSON.parse(answer, asPluginValue) as {
    documents: { key: string; data: Record<string, unknown> }[];
  };
  return documents
    .filter(({ key }) => key.startsWith(DATABASE))
    .map(({ key, data }) => snapshotOf(key.slice(DATABASE.length), data));
}
