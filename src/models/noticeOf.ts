import notices from '../../assets/notices/notices.json';

/** A push message as it arrives. */
export interface PushMessage {
  readonly data: Readonly<Record<string, unknown>>;
  readonly notification?: { readonly title?: string; readonly body?: string } | undefined;
}

/** What the phone shows above its screen. */
export interface Notice {
  readonly title: string;
  readonly text: string;
  readonly channel: string;
  /** A drawing that the phone keeps with the app. */
  readonly picture?: string | undefined;
  /** Comes back with the tap. */
  readonly payload: string;
}

type Row = (typeof notices)[number];

interface Viewer {
  readonly locale: keyof Row['title'];
  /** The switches that count while the app is in front. In the background there are none. */
  readonly isOn?: (configKey: string) => boolean;
}

/**
 * The notification for a message, if it has one. While the app is not in front, the phone's own service follows the same
 * rule: `NoticeRule.java`.
 */
export function noticeOf({ data, notification }: PushMessage, { locale, isOn }: Viewer): Notice | undefined {
  const payload = Object.keys(data).length > 0 ? JSON.stringify(data) : '';
  const row = notices.find(({ match }) => Object.entries(match).every(([key, value]) => data[key] === value));
  if (row) {
    if (row.hiddenInFrontBy && isOn?.(row.hiddenInFrontBy)) return undefined;
    const text = row.text[locale].replace(/\{(\w+)\}/g, (_, field) => String(data[field] ?? ''));
    return { title: row.title[locale], text, channel: row.channel, picture: row.picture, payload };
  }
  // A message for the app itself, from another version of the server.
  if ('message' in data || 'type' in data || !notification?.body) return undefined;
  const { title = '', body } = notification;
  return { title, text: body, channel: 'heads_up_notification_channel', payload };
}
