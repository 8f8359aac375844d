import { Board } from '../ui/boards/Board.tsx';
import surface from '../ui/boards/surfaces.module.css';
import { classes } from '../ui/classes.ts';
import { Stage } from '../ui/Stage.tsx';
import text from '../ui/text/text.module.css';
import { ShrugScene } from './ShrugScene.tsx';
import css from './StartFailure.module.css';

const WAYS = [
  'Restart your device',
  'Close all other apps',
  'Free up some space',
  'Disable ad-blocker and VPN service',
];

/** Stands in for the whole app when it could not start, so it needs none of its services. */
export const StartFailure = ({ onRestart }: { onRestart: () => void }) => (
  <Stage>
    <main className={css.page}>
      <Board className={css.board}>
        <ShrugScene />
        <div className={css.content}>
          <h1 className={text.head}>
            We are having difficulty in opening app, please try again after some time
          </h1>
          <div>
            <p className={text.bold}>Here's what you can try : </p>
            <ul className={classes(css.ways, text.soft)}>
              {WAYS.map((way) => (
                <li key={way}>• {way}</li>
              ))}
            </ul>
          </div>
          <button type="button" className={classes(surface.key, surface.wide)} onClick={onRestart}>
            <span className={surface.face}>Restart</span>
          </button>
        </div>
      </Board>
    </main>
  </Stage>
);
