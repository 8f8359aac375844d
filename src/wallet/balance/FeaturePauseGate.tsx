import { type ReactNode, useEffect } from 'react';
import { useContainer, useProvider } from '../../container/react.ts';
import { onReturn } from '../../services/phone/onReturn.ts';
import { classes } from '../../ui/classes.ts';
import { Picture } from '../../ui/pictures/Picture.tsx';
import text from '../../ui/text/text.module.css';
import css from './FeaturePauseGate.module.css';
import { depositFeaturesProvider, withdrawalFeaturesProvider } from './featureSwitches.ts';

const SWITCHES = { deposit: depositFeaturesProvider, withdrawal: withdrawalFeaturesProvider };

interface FeaturePauseGateProps {
  readonly feature: keyof typeof SWITCHES;
  /** Stays in reach, where the gate holds a whole page with its Back key. */
  readonly header?: ReactNode;
  /** Stays in sight below the reason. */
  readonly news?: ReactNode;
  readonly children: ReactNode;
}

/** Takes what it holds out of reach while the server has paused deposits or withdrawals, and says why. */
export function FeaturePauseGate({ feature, header, news, children }: FeaturePauseGateProps) {
  const container = useContainer();
  const answer = useProvider(SWITCHES[feature]);
  useEffect(() => {
    const ask = () => container.invalidate(SWITCHES[feature]);
    ask();
    return onReturn(container, ask);
  }, [container, feature]);
  // What is paused stays so while it is asked anew.
  const pause = answer.status !== 'error' && answer.data?.enabled === false ? answer.data : undefined;
  return (
    <div className={css.gate}>
      <div className={pause ? css.paused : css.content} inert={!!pause}>
        {children}
      </div>
      {pause && (
        <div className={classes(css.notice, !!header && css.toEdges)}>
          <Picture name="things/warning.svg" width={64} />
          {pause.message && (
            <p className={text.bold} role="alert">
              {pause.message}
            </p>
          )}
          {news}
        </div>
      )}
      {pause && header && <div className={css.header}>{header}</div>}
    </div>
  );
}
