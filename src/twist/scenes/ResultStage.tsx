import { type ReactNode, type RefObject, useEffect } from 'react';
import type { RoundTime } from '../../games/rules/roundTime.ts';
import { Tag } from '../../ui/boards/Tag.tsx';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { StagePlace } from '../stage/StagePlace.tsx';
import css from './ResultStage.module.css';
import type { ResultPart } from './resultTracks.ts';
import type { OwnResult } from './sceneAt.ts';

/** What the film of an own result is given. */
export interface ResultFilmProps {
  readonly own: OwnResult;
  readonly time: RoundTime;
}

interface ResultStageProps extends Pick<ResultFilmProps, 'own'> {
  readonly stage: RefObject<HTMLDivElement | null>;
  readonly part: (name: ResultPart) => object;
  readonly player: 'hold' | 'cheer' | 'shrug';
  readonly words: ReactNode;
  /** Behind the player and the words. */
  readonly behind?: ReactNode;
  readonly children: ReactNode;
}

/** The player alone on the stage, beside the result. */
export function ResultStage({ own, stage, part, player, words, behind, children }: ResultStageProps) {
  const say = useText();
  useEffect(() => {
    // The tips below would move on and cost frames, though nobody sees them.
    const below = stage.current!.previousElementSibling as HTMLElement;
    below.inert = true;
    return () => {
      below.inert = false;
    };
  }, [stage]);
  return (
    <div ref={stage} className={css.layer} role="status">
      <div {...part('all')} className={css.all}>
        <StagePlace />
        {behind}
        <div className={css.film}>
          <span {...part('player')} className={css.player}>
            <Picture name={`people/${player}.svg`} className={css.figure} />
          </span>
          <div className={css.result}>
            <p {...part('round')} className={css.round}>
              <Tag>{own.isLast ? say('twist.finalName') : say('twist.roundName', own.round)}</Tag>
            </p>
            <h2 {...part('words')} className={classes(text.mega, text.inked, css.words)}>
              {words}
            </h2>
            {children}
          </div>
        </div>
      </div>
      <div {...part('curtain')} className={css.curtain}>
        <StagePlace />
      </div>
    </div>
  );
}
