/*
 * Connects incoming push messages to the notifications of the phone. startNotifications sets the
 * token registration going, subscribes to messages and creates the channels. A message is dropped
 * if the token is not in use or the player already looks at what it tells of; otherwise noticeOf
 * turns it into a notice, in the current language and subject to the remote config.
 */
import type { Container } from '../container/container.ts';
import { noticeOf, type PushMessage } from '../models/noticeOf.ts';
import { openRouterProvider } from '../navigation/navigation.ts';
import type { NotificationChannel } from '../platform/notifications.ts';
import { platformProvider } from '../platform/platform.ts';
import { remoteConfigServiceProvider } from '../services/config/config.ts';
import type { ConfigKey } from '../services/config/configDefaults.ts';
import { i18nNotifierProvider, type Texts, textsProvider } from '../services/language/localization.ts';
import { loadTranslation } from '../services/language/translations.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { pushTokenUse } from '../services/phone/pushTokenUse.ts';
import { pushTokenProvider } from './pushToken.ts';
import { showNotification } from './showNotification.ts';

/** The names in the phone's settings. */
const channelsIn = (say: Texts): readonly NotificationChannel[] => [
  {
    id: 'generic_important_notification_channel',
    name: say('notifications.general'),
    description: say('notifications.generalText'),
    importance: 'high',
  },
  {
    id: 'shard_notification_channel_1',
    name: say('notifications.contest'),
    description: say('notifications.contestText'),
    importance: 'max',
    sound: 'mystery_notification',
  },
  {
    id: 'heads_up_notification_channel',
    name: say('notifications.headsUp'),
    description: say('notifications.headsUpText'),
    importance: 'max',
  },
];

/** Whether the player looks at the contest that a message tells of, or at their win in it. */
function isInSight(container: Container, { message, id }: PushMessage['data']): boolean {
  const navigation = container.read(openRouterProvider)?.navigation;
  // Before there is a router nothing can be in sight, so the message may be shown.
  if (!navigation) return false;
  // Some results do not say of which contest they are.
  if (id === undefined)
    return message === 'shard-generated' && navigation.isOnTop('tournamentWonCrowningScreen');
  // The id is made a string for the comparison with the page's parameters. With contest 7 open, a
  // message about 7 is held back and one about 8 is not.
  const contest = { id: String(id) };
  return (
    navigation.isOnTop('tournament', contest) || navigation.isOnTop('tournamentWonCrowningScreen', contest)
  );
}

/** Starts receiving notifications. */
export function startNotifications(container: Container): void {
  const { push, notifications } = container.read(platformProvider);
  // Read for its effect: building the provider starts the registration and its listeners.
  container.read(pushTokenProvider);
  push.onMessage((message: PushMessage) => {
    // Checked for each message, because a former player's token can go on delivering until its
    // deletion has worked.
    if (pushTokenUse(container) !== 'inUse' || isInSight(container, message.data)) return;
    const config = container.read(remoteConfigServiceProvider);
    const notice = noticeOf(message, {
      locale: container.read(i18nNotifierProvider),
      isOn: (key) => config.getBool(key as ConfigKey),
    });
    // noticeOf may give nothing to show.
    if (notice) showNotification(container, notice);
  });
  const createChannels = async () => {
    // At sign-in, only the texts of that page are loaded.
    await loadTranslation(container.read(i18nNotifierProvider));
    // The texts are read only after the translation has loaded, since the channel names are taken
    // from them at this moment.
    await notifications.createChannels(channelsIn(container.read(textsProvider)));
  };
  createChannels().catch((error) => reportFailure(container, 'initializing local notifications', error));
}
