import { useState } from 'react';
import { futureProvider } from '../../container/providers.ts';
import { useContainer } from '../../container/react.ts';
import type { Writer } from '../../container/ref.ts';
import { platformProvider } from '../../platform/platform.ts';
import { reportFailure } from '../log/errorReporter.ts';
import { onReturn } from './onReturn.ts';

/** Whether the player allows notifications. Read again when the app returns, maybe from the phone's settings. */
export const notificationPermissionStatusProvider = futureProvider(
  'notificationPermissionStatusProvider',
  (ref) => {
    ref.onDispose(onReturn(ref, () => ref.invalidate(notificationPermissionStatusProvider)));
    return ref.read(platformProvider).permissions.notifications();
  },
  { keepAlive: true, belongsTo: 'phone' },
);

/** Has the phone ask the player. After a final refusal it opens the phone's settings instead. */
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

/** For a button that asks: whether the question is open, and how to open it. `onEnd` runs after any answer. */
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
