import { type ReactNode, useSyncExternalStore } from 'react';
import { onHashChange, placeAddress, readPlace, switchNames } from './address.ts';
import css from './overview.module.css';
import { pieces } from './pieces.ts';

const FRAMES = [
  { frame: 'portrait', width: 412, height: 915 },
  { frame: 'landscape', width: 915, height: 412 },
];

export const view = (): ReactNode => <Overview {...readPlace()} />;

/** A piece in both ways to hold a phone, with the switches above it. */
function Overview({ piece, state }: { piece: string; state: string }) {
  const hash = useSyncExternalStore(onHashChange, () => location.hash.slice(1));
  const change = (name: string, value: string | undefined) => {
    const next = new URLSearchParams(hash);
    if (value === undefined) next.delete(name);
    else next.set(name, value);
    location.hash = next.toString();
  };
  return (
    <div className={css.page}>
      <nav className={css.pieces}>
        {[...pieces.keys()].map((name) => (
          <a key={name} href={placeAddress({ piece: name })} aria-current={name === piece}>
            {name}
          </a>
        ))}
      </nav>
      <main>
        <form className={css.switches}>
          {switchNames.map((name) => (
            <label key={name}>
              <input
                type="checkbox"
                checked={new URLSearchParams(hash).has(name)}
                onChange={(event) => change(name, event.currentTarget.checked ? '' : undefined)}
              />
              {name}
            </label>
          ))}
          <label>
            time
            <input
              type="range"
              max={5000}
              step={10}
              value={new URLSearchParams(hash).get('time') ?? 0}
              onChange={(event) => change('time', event.currentTarget.value)}
            />
          </label>
        </form>
        <div className={css.frames}>
          {FRAMES.map(({ frame, width, height }) => (
            <iframe
              key={frame}
              title={frame}
              width={width}
              height={height}
              src={`${placeAddress({ piece, state, frame })}#${hash}`}
            />
          ))}
        </div>
      </main>
    </div>
  );
}
