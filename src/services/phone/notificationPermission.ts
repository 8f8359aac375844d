import { useState } from 'react';
import { futureProvider } from '../../container/providers.ts';
import { useContainer } from '../../container/react.ts';
import type { Writer } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../log/errorReporter.ts';
import { onReturn } from './onReturn.ts';

/** Whether the user lets the app notify him. Read anew when the app comes back: he may have been in the settings. */
export const notificationPermissionStatusProvider = futureProvider(
  'notificationPermissionStatusProvider',
  (ref) => {
    ref.onDispose(onReturn(ref, () => ref.invalidate(notificationPermissionStatusProvider)));
    return ref.read(platformProvider).permissions.notifications();
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** Lets the phone ask the user. If he had refused for good before, only the phone's settings are left. */
async function askForNotifications(ref: Writer): Promise<void> {
  const { permissions } = ref.read(platformProvider);
  try {
    const before = await permissions.notifications();
    if (before === 'permanentlyDenied') await permissions.openNotificationSettings();
    else await permissions.requestNotifications();
  } finally {
    ref.invalidate(notificationPermissionStatusProvider);
  }
}

/** For a key that asks: whether the question is open, and how to open it. `onEnd` runs whatever the answer is. */
export function useNotificationQuestion(onEnd: () => void) {
  const container = useContainer();
  const [isAsking, setIsAsking] = useState(false);
  const ask = async () => {
    setIsAsking(true);
    try {
      await askForNotifications(container);
    } catch (error) {
      reportFailure(container, 'asking for notifications', error);
    }
    onEnd();
  };
  return { isAsking, ask };
}
