/*
 * Shows the list of pieces, and the chosen piece in four sizes of phone, each an iframe with a
 * page of its own. Piece and state are in the query and change by links, which load the page anew.
 * Switches and time are in the hash: change rewrites it, the event brings it back into Overview,
 * and from there it goes into the addresses of the states and frames, so that all of them show the
 * same.
 */
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { onHashChange, placeAddress, readPlace, switchNames } from './address.ts';
import css from './overview.module.css';
import { pieces } from './pieces.ts';

/** The phone that the screens are designed for, and the smallest one. */
const FRAMES = [
  { frame: 'portrait', width: 412, height: 915 },
  { frame: 'landscape', width: 915, height: 412 },
  { frame: 'small-portrait', width: 360, height: 640 },
  { frame: 'small-landscape', width: 640, height: 360 },
];

/** Says the same as no switch. An address that ends in a bare "#" would scroll its frame into view. */
const NO_SWITCH = 'time=0';

/**
 * Reading the place once is enough, since another piece or state means another query and so a new
 * page.
 */
export const view = (): ReactNode => <Overview {...readPlace()} />;

/** A piece, or one state of it, in both ways to hold a phone, with the switches above it. */
function Overview({ piece, state }: { piece: string; state: string }) {
  const hash = useSyncExternalStore(onHashChange, () => location.hash.slice(1) || NO_SWITCH);
  const [states, setStates] = useState<readonly string[]>([]);
  // The names of the states are known only when the piece's module has loaded, so their links
  // appear a moment after the rest. Without a piece in the address there is nothing to load, and
  // the list stays empty.
  useEffect(() => {
    pieces
      .get(piece)?.()
      .then((examples) => setStates(Object.keys(examples)));
  }, [piece]);
  const change = (name: string, value: string | undefined) => {
    // Starts from the whole present hash, so the other switches are kept. From "time=0", ticking
    // busy gives "time=0&busy=". Unticking removes the name, because readSwitches would take even
    // an empty value for on.
    const next = new URLSearchParams(hash);
    if (value === undefined) next.delete(name);
    else next.set(name, value);
    // The hash is the only place where the switches are kept. Setting it fires hashchange, and
    // that renders the checkboxes, the slider and the frames with the new value.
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
        <p className={css.switches}>
          {states.map((name) => (
            <a
              key={name}
              href={`${placeAddress({ piece, state: name === state ? '' : name })}#${hash}`}
              aria-current={name === state}
            >
              {name}
            </a>
          ))}
        </p>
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
