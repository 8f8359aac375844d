import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { FARHAN, ISHAAN, KABIR, MEERA, NEWCOMER } from './accounts/players.ts';
import { createSandbox } from './createSandbox.ts';

const sandbox = createSandbox();
beforeEach(() => sandbox.reset());

interface Session {
  readonly userID: string;
  readonly accessToken: string;
  readonly refreshToken: string;
}

const loginAgain = 'Oops! Please login again';
const signIn = (phone: string) => sandbox.control('signIn', { phone }) as Promise<Session>;

/** The answer's data, or the message of its first error. */
async function ask(query: string, token = '') {
  const answer = await sandbox.handle(
    new Request('http://sandbox/query', {
      method: 'POST',
      headers: { 'content-type': 'application/json', accept: '*/*', authorization: `Bearer ${token}` },
      body: JSON.stringify({ query }),
    }),
  );
  expect(answer.status).toBe(200);
  const { data, errors } = await answer.json();
  return errors ? errors[0].message : data;
}

const device = 'deviceIdentifier: "test", provider: "DOZID_AUTH"';
const askCode = async (phone: string) => {
  const answer = await ask(
    `mutation { requestOTPForSignInUp(opts: { phoneNumber: "${phone}", ${device} }) { resendsLeft isUserExist } }`,
  );
  return answer.requestOTPForSignInUp ?? answer;
};
const enter = async (phone: string, code: string) => {
  const answer = await ask(
    `mutation { signInUpUser(opts: { phoneNumber: "${phone}", verificationCode: "${code}", ${device}, fingerprint: "mine", metadata: { attributionData: "direct" } }) { accessToken isNewUser } }`,
  );
  return answer.signInUpUser ?? answer;
};
const refresh = async (token: string) => {
  const answer = await ask(
    `mutation { refreshToken(opts: { refreshToken: "${token}", ${device} }) { accessToken refreshToken } }`,
  );
  return answer.refreshToken ?? answer;
};

test('a new number gets an account with a code that works once', async () => {
  const phone = NEWCOMER;
  expect(await enter(phone, '123456')).toBe('This code has expired. Ask for a new one');
  expect(await askCode(phone)).toEqual({ resendsLeft: 3, isUserExist: false });
  expect(await enter(phone, '654321')).toBe('This code is not right');
  const { accessToken, isNewUser } = await enter(phone, '123456');
  expect(isNewUser).toBe(true);
  const { me } = await ask('{ me { username slug fingerprint signUpRewardClaimed } }', accessToken);
  expect(me).toEqual({
    username: expect.stringMatching(/^Gamer\d{4}$/),
    slug: me.username,
    fingerprint: 'mine',
    signUpRewardClaimed: false,
  });
  expect(await enter(phone, '123456')).toBe('This code has expired. Ask for a new one');

  expect(await askCode(phone)).toEqual({ resendsLeft: 3, isUserExist: true });
  expect(await enter(phone, '123456')).toMatchObject({ isNewUser: false });
});

test('a code can be sent again three times, and it reaches the phone', async () => {
  const phone = NEWCOMER;
  for (const resendsLeft of [3, 2, 1, 0]) expect(await askCode(phone)).toMatchObject({ resendsLeft });
  expect(await askCode(phone)).toBe('You have asked for too many codes. Try again in 10 min');
  const messages = await sandbox.control('readSink', { sink: 'messages' });
  expect(messages).toEqual(Array(4).fill({ to: phone, text: '123456 is your Tarvelin code' }));
  await sandbox.control('moveClock', { seconds: 600 });
  expect(await askCode(phone)).toMatchObject({ resendsLeft: 3 });
});

test('a refresh token lives until the token that it brought is used', async () => {
  const old = await signIn(KABIR);
  await sandbox.control('revokeToken', { token: old.accessToken });
  expect(await ask('{ me { id } }', old.accessToken)).toBe(loginAgain);
  await refresh(old.refreshToken);
  const next = await refresh(old.refreshToken);
  expect(await ask('{ me { id } }', next.accessToken)).toEqual({ me: { id: old.userID } });
  expect(await refresh(old.refreshToken)).toBe(loginAgain);

  await sandbox.control('setTokenLifetime', { seconds: 20 });
  const short = await refresh(next.refreshToken);
  await sandbox.control('moveClock', { seconds: 19 });
  expect(await ask('{ me { id } }', short.accessToken)).toEqual({ me: { id: old.userID } });
  await sandbox.control('moveClock', { seconds: 1 });
  expect(await ask('{ me { id } }', short.accessToken)).toBe(loginAgain);

  await sandbox.control('endSession', { phone: KABIR });
  expect(await refresh(short.refreshToken)).toBe(loginAgain);
});

test('without a token only the way in and the latest version are open', async () => {
  expect(
    await ask('{ userByReferralCode(code: "ABC123") { username } getLatestAppVersionV2 { version } }'),
  ).toEqual({
    userByReferralCode: { username: 'Ishaan' },
    getLatestAppVersionV2: { version: 1 },
  });
  for (const closed of [
    'globalStats { dailyRewardsClaimedTodayUserCount }',
    'getCashBattle(id: "1001") { id }',
  ])
    expect(await ask(`{ ${closed} }`)).toBe(loginAgain);
});

test('names are free, taken or one’s own, and only a real change is saved', async () => {
  const { accessToken } = await signIn(KABIR);
  const rename = (name: string, validateOnly: boolean) =>
    ask(
      `mutation { updateUsername(username: "${name}", validateOnly: ${validateOnly}) { username } }`,
      accessToken,
    );
  expect(await rename('meera', false)).toBe('meera is already taken');
  expect(await rename('KABIR', true)).toEqual({ updateUsername: { username: 'KABIR' } });
  expect(await rename('kabir7', true)).toEqual({ updateUsername: { username: 'kabir7' } });
  expect(await ask('{ me { username } }', accessToken)).toEqual({ me: { username: 'Kabir' } });
  await rename('kabir7', false);
  expect(await ask('{ me { username slug } }', accessToken)).toEqual({
    me: { username: 'kabir7', slug: 'kabir7' },
  });
});

test('nobody reads, pays or deletes another player', async () => {
  const [{ accessToken }, other] = [await signIn(KABIR), await signIn(MEERA)];
  const id = `"${other.userID}"`;
  expect(
    await ask(`{ user(id: ${id}) { username phoneNumber email fingerprint panNumber } }`, accessToken),
  ).toEqual({
    user: { username: 'Meera', phoneNumber: null, email: null, fingerprint: null, panNumber: null },
  });
  const notYours = 'You can only do this to your own account';
  expect(await ask(`mutation { deleteUser(userID: ${id}) }`, accessToken)).toBe(notYours);
  expect(await ask(`mutation { updateUserProperties(userID: ${id}, rmgWinnings: 9) }`, accessToken)).toBe(
    'Only staff can do this',
  );
  expect(await ask(`mutation { deleteUser(userID: ${id}) }`, other.accessToken)).toEqual({
    deleteUser: true,
  });
  expect(await ask('{ me { id } }', other.accessToken)).toBe(loginAgain);
});

test('the code of a private tournament is told to its creator, and to whoever knows it', async () => {
  const organiser = await signIn(ISHAAN);
  const other = await signIn(KABIR);
  const listed = async ({ accessToken }: Session) => {
    const answer = await ask('{ getCustomContests { edges { node { privateCode } } } }', accessToken);
    return answer.getCustomContests.edges[0].node.privateCode;
  };
  const code = await listed(organiser);
  expect([code, await listed(other)]).toEqual([expect.stringMatching(/^[A-Z0-9]{6}$/), null]);
  const known = `{ getCashBattleByPrivateCode(privateCode: "${code}") { privateCode } }`;
  expect((await ask(known, other.accessToken)).getCashBattleByPrivateCode.privateCode).toBe(code);
});

test('a device is refused for one of three reasons', async () => {
  const { accessToken } = await signIn(FARHAN);
  const bind = (fingerprint: string) =>
    ask(`mutation { updateFingerprint(fingerprint: "${fingerprint}") { fingerprint } }`, accessToken);
  const set = (deviceRefusal: string | null) =>
    sandbox.control('setAccount', { phone: FARHAN, deviceRefusal });
  expect(await bind('mine')).toContain('another account');
  await set('another device');
  expect(await bind('mine')).toContain('another device');
  await set(null);
  expect(await bind('')).toContain('fingerprint is empty');
  expect(await bind('mine')).toEqual({ updateFingerprint: { fingerprint: 'mine' } });
});

test('one field of the next answer can be changed or left out', async () => {
  const { accessToken } = await signIn(KABIR);
  const look = () => ask('query getCashBattle { getCashBattle(id: "1001") { mode } }', accessToken);
  const { getCashBattle } = await look();
  const change = { operation: 'getCashBattle', path: 'getCashBattle.mode' };
  await sandbox.control('tamper', { ...change, value: 'frozen' });
  await sandbox.control('tamper', change);
  expect(await look()).toEqual({ getCashBattle: { mode: 'frozen' } });
  expect(await look()).toEqual({ getCashBattle: {} });
  expect(await look()).toEqual({ getCashBattle });
});

test('with a lag queries answer with what was true before, and then with the same as the mutations', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const pass = (milliseconds: number) => vi.setSystemTime(Date.now() + milliseconds);
  await sandbox.control('reset', { hour: 12, lagMs: 300 });
  pass(1000);
  await askCode(NEWCOMER);
  const { accessToken } = await enter(NEWCOMER, '123456');
  const me = () => ask('{ me { username } }', accessToken);
  pass(299);
  expect(await me()).toBe('user not found');
  pass(1);
  const { username } = (await me()).me;

  const renamed = await ask(
    'mutation { updateUsername(username: "Ravi", validateOnly: false) { id username } }',
    accessToken,
  );
  expect(renamed.updateUsername.username).toBe('Ravi');
  await sandbox.control('moveClock', { seconds: 60 });
  expect(await me()).toEqual({ me: { username } });
  pass(300);
  expect(await ask('{ me { id username } }', accessToken)).toEqual({ me: renamed.updateUsername });
});
