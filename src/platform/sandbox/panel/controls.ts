/** A command of the control address, as the panel offers it. Texts in `ask` are filled in by hand. */
export interface Control {
  readonly label: string;
  readonly command: string;
  readonly args?: Readonly<Record<string, unknown>>;
  /** Fields to fill in: the argument's name and what stands there at first. */
  readonly ask?: Readonly<Record<string, string>>;
}

/** A setting of the played phone that is on or off. */
export interface Toggle {
  readonly label: string;
  readonly setting: string;
  readonly on: unknown;
  readonly off: unknown;
  /** How the phone is before anybody touches the switch. */
  readonly atFirst: boolean;
}

export const TOGGLES: readonly Toggle[] = [
  { label: 'Network', setting: 'isOnline', on: true, off: false, atFirst: true },
  { label: 'In the foreground', setting: 'isInForeground', on: true, off: false, atFirst: true },
  { label: 'Keyboard up', setting: 'keyboard', on: 320, off: 0, atFirst: false },
  {
    label: 'Bars and camera hole',
    setting: 'insets',
    on: { top: 32, bottom: 48, left: 40 },
    off: {},
    atFirst: false,
  },
  { label: 'Tablet', setting: 'isTablet', on: true, off: false, atFirst: false },
  { label: 'Foldable', setting: 'hinge', on: true, off: false, atFirst: false },
  {
    label: 'Offers its number',
    setting: 'phoneNumberHint',
    on: '+919876543210',
    off: null,
    atFirst: false,
  },
  {
    label: 'Lets the app notify',
    setting: 'notificationPermission',
    on: 'granted',
    off: 'denied',
    atFirst: true,
  },
  { label: 'Clipboard works', setting: 'faults', on: {}, off: { clipboard: 'fail' }, atFirst: true },
];

export const CONTROLS: Readonly<Record<string, readonly Control[]>> = {
  Phone: [
    { label: 'Back', command: 'tellPhone', args: { event: 'back' } },
    {
      label: 'Open link',
      command: 'tellPhone',
      args: { event: 'link' },
      ask: { data: 'tarvelin://open/cashBattle?id=1' },
    },
  ],
  'Text message': [
    {
      label: 'Arrives',
      command: 'tellPhone',
      args: { event: 'sms' },
      ask: { data: '123456 is your Tarvelin code' },
    },
  ],
  Fingerprint: [
    { label: 'Set', command: 'setPhone', ask: { fingerprint: 'another-phone' } },
    { label: 'Fails', command: 'setPhone', args: { faults: { fingerprint: 'fail' } } },
    { label: 'Stays silent', command: 'setPhone', args: { faults: { fingerprint: 'silent' } } },
    { label: 'Works', command: 'setPhone', args: { faults: {} } },
  ],
  Time: [
    { label: '+ 1 min', command: 'moveClock', args: { seconds: 60 } },
    { label: '+ 1 hour', command: 'moveClock', args: { seconds: 3600 } },
    { label: '+ 1 day', command: 'moveClock', args: { seconds: 86_400 } },
    { label: 'Time server 5 min ahead', command: 'setTimeError', args: { seconds: 300 } },
    { label: 'Time server right', command: 'setTimeError', args: { seconds: 0 } },
  ],
  Configuration: [{ label: 'Set', command: 'setConfig', ask: { key: 'enable_sse', value: 'true' } }],
  'Next answer': [
    { label: 'Late', command: 'failNext', args: { delay: 5000 }, ask: { operation: 'GetRMGWallet' } },
    {
      label: 'Refused',
      command: 'failNext',
      args: { error: 'Not today' },
      ask: { operation: 'joinContest' },
    },
    { label: 'Broken (500)', command: 'failNext', args: { status: 500 }, ask: { operation: 'CurrentUser' } },
    { label: 'Never', command: 'failNext', args: { silent: true }, ask: { operation: 'CurrentUser' } },
    {
      label: 'Lost after it took effect',
      command: 'failNext',
      args: { takesEffect: true, cut: true },
      ask: { operation: 'joinContest' },
    },
    { label: 'As usual again', command: 'stopFailing' },
  ],
  Money: [
    {
      label: 'Pause',
      command: 'pauseFeature',
      ask: { feature: 'withdrawal', message: 'Back at 6 pm' },
    },
    { label: 'Go on', command: 'resumeFeature', ask: { feature: 'withdrawal' } },
  ],
  Rewards: [
    {
      label: 'Day waits',
      command: 'setDailyRewards',
      ask: { phone: '+919000000001', day: '14' },
    },
    {
      label: 'New friend',
      command: 'setFriend',
      ask: { phone: '+919000000001', username: 'anil' },
    },
  ],
  Versions: [
    { label: 'Publish', command: 'publishVersion', ask: { version: '2', notes: 'Faster home' } },
    {
      label: 'Publish, and serve no older one',
      command: 'publishVersion',
      ask: { version: '2', minVersion: '2' },
    },
    { label: 'Ticker', command: 'setTicker', ask: { message: 'Finals tonight' } },
  ],
  Messages: [
    {
      label: 'Result ready',
      command: 'sendPush',
      args: { data: { message: 'shard-generated', open_app: '1', screen: 'home' } },
      ask: { phone: '+919000000001' },
    },
    {
      label: 'Words',
      command: 'sendPush',
      args: { notification: { title: 'Hello', body: 'Come back' } },
      ask: { phone: '+919000000001' },
    },
  ],
  World: [{ label: 'Start again from the seed', command: 'reset' }],
};
