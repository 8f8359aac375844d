/*
 * Runs the app's download against a phone whose updater answers every address with one prepared
 * event. The tests look at what the player and the maintainer would notice: the addresses asked,
 * the message, the log and the phase afterwards. `phoneWith` publishes version 7, and the first
 * address asked carries that number.
 */
import { expect, test, vi } from 'vitest';
import type { AppUpdateEvent } from '../../platform/appUpdate.ts';
import { createRemoteConfig, remoteConfigServiceProvider } from '../../services/config/config.ts';
import { appLogger } from '../../services/log/log.ts';
import { TestPhone } from '../../testing/phone.ts';
import { messagesProvider } from '../../ui/layers/messages.ts';
import { appDownloadProvider } from './appDownload.ts';

vi.mock('../../services/log/log.ts');

const HOST = 'https://download.tarvelin.example';
/**
 * Asked first; the package without a number is the fallback.
 */
const OWN = `${HOST}/Tarvelin-v7.apk`;
const NEWEST_PACKAGE = `${HOST}/Tarvelin.apk`;
const FAILED = 'Failed to download OTA update, please try again!';

type Kind = AppUpdateEvent['kind'];

// Each row gives a name, the event for each address, the addresses expected in order and the
// message. Only DOWNLOAD_ERROR leads on to the second address: a wrong checksum or a missing
// permission ends the attempt after the first.
test.each<[string, Record<string, Kind>, readonly string[], string | undefined]>([
  ['a package of its own', { [OWN]: 'INSTALLING' }, [OWN], undefined],
  [
    'only the plain package',
    { [OWN]: 'DOWNLOAD_ERROR', [NEWEST_PACKAGE]: 'INSTALLING' },
    [OWN, NEWEST_PACKAGE],
    undefined,
  ],
  [
    'no package',
    { [OWN]: 'DOWNLOAD_ERROR', [NEWEST_PACKAGE]: 'DOWNLOAD_ERROR' },
    [OWN, NEWEST_PACKAGE],
    FAILED,
  ],
  ['a package of somebody else', { [OWN]: 'CHECKSUM_ERROR' }, [OWN], FAILED],
  [
    'no right to install',
    { [OWN]: 'PERMISSION_NOT_GRANTED_ERROR' },
    [OWN],
    'Permission not granted, please grant permissions!',
  ],
])('%s', async (_, packages, asked, message) => {
  const { container, addresses } = await phoneWith(packages);
  await container.notifier(appDownloadProvider).start();
  expect(addresses).toEqual(asked);
  // Without a message this is undefined, which the rows that reach the installation expect.
  expect(container.read(messagesProvider)[0]?.text).toBe(message);
  // Also after the player has declined to install it.
  expect(container.read(appDownloadProvider).phase).toBe('free');
});

test('the log tells the download that takes the place of a missing package from the first one', async () => {
  // The numbered package is not listed, so `phoneWith` answers for it with DOWNLOAD_ERROR and the
  // fallback follows.
  const { container } = await phoneWith({ [NEWEST_PACKAGE]: 'INSTALLING' });
  // `mockClear` forgets the calls made so far, also those while the phone was set up, and returns
  // the mock itself.
  const log = vi.mocked(appLogger.debug).mockClear();
  await container.notifier(appDownloadProvider).start();
  const lines = log.mock.calls.flat().filter((line) => line.startsWith('Updating'));
  expect(lines).toEqual([`Updating to link ${OWN}`, `Updating to link ${OWN} with fallback`]);
});

test('an address that is not safe is not even asked', async () => {
  const { container, addresses } = await phoneWith({});
  // The configured address differs from the plain package only in its http. The empty list below
  // shows that it is refused before the updater is called.
  container.notifier(remoteConfigServiceProvider).state = createRemoteConfig({
    apk_download_url: NEWEST_PACKAGE.replace('https', 'http'),
  });
  await container.notifier(appDownloadProvider).start();
  expect(addresses).toEqual([]);
  expect(container.read(messagesProvider)[0]?.text).toBe(FAILED);
});

async function phoneWith(packages: Readonly<Record<string, Kind>>) {
  const addresses: string[] = [];
  const appUpdate = {
    async execute(address: string, tell: (event: AppUpdateEvent) => void) {
      addresses.push(address);
      // An address that is not listed counts as a missing package. The event is told before
      // `execute` resolves.
      tell({ kind: packages[address] ?? 'DOWNLOAD_ERROR' });
    },
  };
  const { container, sandbox } = new TestPhone({ platform: { appUpdate } });
  await sandbox.control('publishVersion', { version: 7 });
  return { container, addresses };
}
