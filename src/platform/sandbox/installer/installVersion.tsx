import { wait } from '../../../value/wait.ts';
import type { AppUpdateEvent } from '../../appUpdate.ts';
import { control } from '../control.ts';
import { coverApp } from '../coverApp.ts';
import { device } from '../device.ts';
import { hosted } from '../hosted.ts';
import { Question } from './Question.tsx';

/** What a published package holds of the things that a phone looks at. */
interface Package {
  readonly packageName: string;
  readonly signer: string;
  readonly version: number;
  readonly name: string;
}

const OUR_SIGNER = 'tarvelin';
const DOWNLOAD_TAKES_MS = 3_000;
const STEPS = 20;

const ask = () =>
  new Promise<boolean>((resolve) => {
    const close = coverApp(
      <Question
        onAnswer={(isYes) => {
          close();
          resolve(isYes);
        }}
      />,
    );
  });

/** If the player accepts, the phone has the new version and the app restarts. */
export async function installVersion(
  address: string,
  onEvent: (event: AppUpdateEvent) => void,
): Promise<void> {
  const answer = await fetch(hosted(address));
  if (!answer.ok) return onEvent({ kind: 'DOWNLOAD_ERROR' });
  for (let step = 0; step <= STEPS; step += 1) {
    onEvent({ kind: 'DOWNLOADING', value: String((100 * step) / STEPS) });
    await wait(DOWNLOAD_TAKES_MS / STEPS);
  }
  const { packageName, signer, version, name } = (await answer.json()) as Package;
  const installed = await device.packageInfo();
  const isUpdate = packageName === installed.packageName && version > Number(installed.buildNumber);
  if (signer !== OUR_SIGNER || !isUpdate) return onEvent({ kind: 'CHECKSUM_ERROR' });
  onEvent({ kind: 'INSTALLING' });
  if (!(await ask())) return;
  await control('setPhone', { buildNumber: String(version), version: name });
  location.assign('/');
}
