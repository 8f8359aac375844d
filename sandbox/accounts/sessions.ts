import { loginAgain } from '../refusal.ts';
import type { World } from '../world.ts';

/** One sign-in. Its tokens are numbered in the order in which they were given out. */
interface Session {
  readonly userID: string;
  /** The same for all sign-ins on a phone. */
  readonly phone: string;
  readonly authenticatedAt: number;
  readonly accessTokens: Map<string, { readonly number: number; readonly expiresAt: number }>;
  readonly refreshTokens: Map<string, number>;
}

export class Sessions {
  /** Seconds that a new access token lives. */
  lifetime = 3600;
  readonly #sessions = new Set<Session>();

  constructor(private readonly world: World) {}

  /** Without a `phone` it counts as one of its own. */
  begin(userID: string, phone?: string) {
    const session: Session = {
      userID,
      phone: phone || `sign-in ${this.world.nextId('sign-in')}`,
      authenticatedAt: this.world.now(),
      accessTokens: new Map(),
      refreshTokens: new Map(),
    };
    this.#sessions.add(session);
    return this.#newTokens(session);
  }

  /** The former refresh token stays good until the new access token is used: the answer may get lost. */
  refresh(refreshToken: string) {
    const session = this.#find((one) => one.refreshTokens.has(refreshToken));
    if (!session) throw loginAgain();
    return this.#newTokens(session);
  }

  /** Whose token this is and from which phone, if it is still good. */
  use(accessToken: string): Pick<Session, 'userID' | 'phone'> | undefined {
    const session = this.#find((one) => one.accessTokens.has(accessToken));
    const token = session?.accessTokens.get(accessToken);
    if (!session || !token || token.expiresAt <= this.world.now()) return undefined;
    for (const [refreshToken, number] of session.refreshTokens)
      if (number < token.number) session.refreshTokens.delete(refreshToken);
    return session;
  }

  /** Refuses this access token from now on; a refresh still gives a new one. */
  revoke(accessToken: string): void {
    this.#find((one) => one.accessTokens.delete(accessToken));
  }

  end(userID: string): void {
    for (const session of this.#sessions) if (session.userID === userID) this.#sessions.delete(session);
  }

  #find(is: (session: Session) => boolean): Session | undefined {
    return [...this.#sessions].find(is);
  }

  #newTokens(session: Session) {
    const number = Number(this.world.nextId('token'));
    const accessToken = `access-${number}`;
    const refreshToken = `refresh-${number}`;
    const expiresAt = this.world.now() + this.lifetime * 1000;
    session.accessTokens.set(accessToken, { number, expiresAt });
    session.refreshTokens.set(refreshToken, number);
    return {
      idToken: `id-${number}`,
      accessToken,
      refreshToken,
      expiresInSeconds: this.lifetime,
      expiresAt: new Date(expiresAt).toISOString(),
      authenticatedAt: new Date(session.authenticatedAt).toISOString(),
    };
  }
}
