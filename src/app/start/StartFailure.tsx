/*
 * Draws the page for a start that has failed or is taking long. `isSlow` chooses the heading and
 * the label of the button, while the advice between them is the same in both cases. Texts and the
 * restart come in as props, which keeps the page independent of a running app.
 */
import type { Texts } from '../../services/language/localization.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { Stage } from '../../ui/Stage.tsx';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { ShrugScene } from '../covers/ShrugScene.tsx';
import css from './StartFailure.module.css';

/**
 * Text keys in the order of the list. They also serve as React keys, so none may appear twice.
 */
const STEPS = ['guard.restartDevice', 'guard.closeApps', 'guard.freeSpace', 'guard.disableVpn'] as const;

interface StartFailureProps {
  readonly say: Texts;
  /** The app is still starting, and will replace this page. */
  readonly isSlow: boolean;
  /**
   * Called under both labels. The page does nothing else on a tap, so the caller has to bring
   * about the new start.
   */
  readonly onRestart: () => void;
}

/** Shown when the app could not start, or not yet. It must not need any of the app's services. */
export const StartFailure = ({ say, isSlow, onRestart }: StartFailureProps) => (
  <Stage>
    <main className={css.page}>
      <Board className={css.board}>
        <ShrugScene />
        <div className={css.content}>
          <h1 className={text.head}>{markWords(say(isSlow ? 'guard.startSlow' : 'guard.startFailed'))}</h1>
          <div>
            <p className={text.bold}>{markWords(say('guard.youCanTry'))}</p>
            <ul className={classes(css.ways, text.soft)}>
              {STEPS.map((step) => (
                <li key={step}>• {markWords(say(step))}</li>
              ))}
            </ul>
          </div>
          <button type="button" className={classes(surface.key, surface.wide)} onClick={onRestart}>
            <span className={surface.face}>{markWords(say(isSlow ? 'guard.tryAgain' : 'restart'))}</span>
          </button>
        </div>
      </Board>
    </main>
  </Stage>
);
