import { loginAgain } from '../refusal.ts';
import type { World } from '../world.ts';

/** One sign-in. Its tokens are numbered in the order in which they were given out. */
interface Session {
  readonly userID: string;
  readonly authenticatedAt: number;
  readonly accessTokens: Map<string, { readonly number: number; readonly expiresAt: number }>;
  readonly refreshTokens: Map<string, number>;
}

export class Sessions {
  /** Seconds that a new access token lives. */
  lifetime = 3600;
  readonly #sessions = new Set<Session>();

  constructor(private readonly world: World) {}

  begin(userID: string) {
    const session: Session = {
      userID,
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

  /** Whose token this is, if it is still good. */
  use(accessToken: string): string | undefined {
    const session = this.#find((one) => one.accessTokens.has(accessToken));
    const token = session?.accessTokens.get(accessToken);
    if (!session || !token || token.expiresAt <= this.world.now()) return undefined;
    for (const [refreshToken, number] of session.refreshTokens)
      if (number < token.number) session.refreshTokens.delete(refreshToken);
    return session.userID;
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
