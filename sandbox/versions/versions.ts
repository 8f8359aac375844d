import type { Phone } from '../phone.ts';

export interface Version {
  readonly version: number;
  readonly name: string;
  readonly notes: string;
  readonly signer: string;
  readonly publishedAt: number;
}

export const HOST = 'https://download.tarvelin.example';
const OUR_SIGNER = 'tarvelin';

/** The published versions of the app, and the oldest one that is still served. */
export class Versions {
  readonly #all: Version[];
  #least = 0;

  constructor(
    private readonly phone: Pick<Phone, 'setting'>,
    private readonly now: () => number,
  ) {
    const notes = 'The first version';
    this.#all = [{ version: 1, name: '1.0.0', notes, signer: OUR_SIGNER, publishedAt: now() }];
  }

  publish(
    { version, name, notes, signer = OUR_SIGNER }: Partial<Version> & { version: number },
    least = 0,
  ): void {
    const { length } = this.#all;
    this.#all.push({
      version,
      name: name ?? `1.${length}.0`,
      notes: notes ?? '',
      signer,
      publishedAt: this.now(),
    });
    this.#least = least;
  }

  all(): readonly Version[] {
    return this.#all;
  }

  latest(): Version {
    return this.#all.at(-1)!;
  }

  /** The answer to a build that is too old. A browser cannot name one, so there the phone's counts. */
  refuse(userAgent: string | null): Response | undefined {
    const [, build] = /^Tarvelin v(\d+)/.exec(userAgent ?? '') ?? [];
    if (Number(build ?? this.phone.setting('buildNumber') ?? 1) >= this.#least) return undefined;
    return Response.json({ error: 'app-too-old', details: { minVersion: this.#least } }, { status: 403 });
  }
}
