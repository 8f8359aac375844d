import { type FormEvent, useEffect, useState } from 'react';
import { apiProvider } from '../../src/api/client.ts';
import { failureText } from '../../src/api/failures.ts';
import { answeredBy } from '../../src/api/operation.ts';
import { requestOTPForSignInUp, signInUpUser } from '../../src/auth/operations.ts';
import { SignInUpUser } from '../../src/auth/session/sessionRecords.ts';
import type { Container } from '../../src/container/container.ts';
import { useContainer } from '../../src/container/react.ts';
import { RequestOTPForSignInUpOpts, SignInUpUserOpts } from '../../src/models/signInInputs.ts';
import { control } from '../../src/platform/sandbox/control.ts';
import { authTokenProvider } from '../../src/services/session/authToken.ts';
import { KABIR } from '../accounts/players.ts';
import css from './OperationsPage.module.css';

interface Account {
  readonly phone: string;
  readonly username: string;
  readonly about: string;
}

/** The way that the app goes, with a new number; accounts of the seed come in without a code. */
async function enter(container: Container, phoneNumber: string, verificationCode: string): Promise<string> {
  const api = container.read(apiProvider);
  const options = { attempts: 1, checkSession: false };
  const device = { phoneNumber, deviceIdentifier: 'operations-page' };
  await api.send(requestOTPForSignInUp, { opts: RequestOTPForSignInUpOpts(device) }, options);
  const opts = SignInUpUserOpts({ ...device, verificationCode });
  const session = await api.send(answeredBy(signInUpUser, SignInUpUser.read), { opts }, options);
  return session.accessToken;
}

export function SignIn() {
  const container = useContainer();
  const [accounts, setAccounts] = useState<readonly Account[]>([]);
  const [status, setStatus] = useState('Nobody is signed in');
  useEffect(() => {
    control<Account[]>('listAccounts').then(setAccounts, () => {});
  }, []);

  async function submit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const typed = new FormData(event.currentTarget);
    const phone = String(typed.get('phone')).replaceAll(' ', '');
    try {
      const isKnown = accounts.some((account) => account.phone === phone);
      container.notifier(authTokenProvider).state = isKnown
        ? (await control<{ accessToken: string }>('signIn', { phone })).accessToken
        : await enter(container, phone, String(typed.get('code')));
      setStatus(`Signed in with ${phone}`);
    } catch (failure) {
      setStatus(failureText(failure, container));
    }
  }

  return (
    <form className={css.form} onSubmit={submit}>
      <label>
        Phone number
        <input name="phone" list="accounts" defaultValue={KABIR} autoComplete="off" required />
      </label>
      <datalist id="accounts">
        {accounts.map(({ phone, username, about }) => (
          <option key={phone} value={phone}>
            {`${username}: ${about}`}
          </option>
        ))}
      </datalist>
      <label>
        Code
        <input name="code" defaultValue="123456" autoComplete="off" />
      </label>
      <button type="submit">Sign in</button>
      <output>{status}</output>
    </form>
  );
}
