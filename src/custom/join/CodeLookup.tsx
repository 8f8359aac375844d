/*
 * Turns what the player types into a tournament on the screen. The text passes through
 * useTypedCode, which gives a code only when it is long enough and the typing has paused. Until
 * then the components that look up are not mounted, so nothing is asked. After that GateOf,
 * BusyWith and Found read the same provider with the same code, and the picture, the dots and the
 * result follow one lookup.
 */
import { type ReactNode, useState } from 'react';
import { failureText, isRefusal } from '../../api/failures.ts';
import { useContainer, useNotifier, useProvider } from '../../container/react.ts';
import { CatalogueContestCard } from '../../contests/card/CatalogueContestCard.tsx';
import { PrivateCode } from '../../contests/data/privateCode.ts';
import { useReloadAtTurn } from '../../contests/data/useReloadAtTurn.ts';
import { Board } from '../../ui/boards/Board.tsx';
import surface from '../../ui/boards/surfaces.module.css';
import { classes } from '../../ui/classes.ts';
import { AppTextFormField } from '../../ui/controls/AppTextFormField.tsx';
import { BusyDots } from '../../ui/controls/BusyDots.tsx';
import { ErrorRetryView } from '../../ui/lists/ErrorRetryView.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import { capitalize } from '../../ui/text/capitalize.ts';
import { markWords } from '../../ui/text/markWords.tsx';
import text from '../../ui/text/text.module.css';
import { useText } from '../../ui/text/useText.tsx';
import { joinCustomContestNotifierProvider, useTypedCode } from '../data/tournamentByCode.ts';
import css from './CodeLookup.module.css';

/**
 * Drops spaces, dashes and letters outside a to z, and keeps the case: 'aB-12 c' becomes 'aB12c'.
 */
const lettersAndDigits = (typed: string) => typed.replace(/[^a-z\d]/gi, '');

/** A field for the code of a private tournament, and below it that tournament. */
export function CodeLookup() {
  const say = useText();
  const [typed, setTyped] = useState('');
  // Becomes undefined at once when the code changes, not after the pause. The tournament of the
  // old code therefore leaves the screen while the player is still typing.
  const code = useTypedCode(typed);
  const rule = <p className={classes(text.small, text.soft)}>{say('custom.codeRule')}</p>;
  return (
    <>
      <Board className={css.lookup}>
        {code ? <GateOf code={code} /> : <Gate answer="busy" />}
        <div className={css.ask}>
          <AppTextFormField
            className={css.code}
            label={say('custom.enterCode')}
            keyboard="code"
            format={lettersAndDigits}
            value={typed}
            onChange={setTyped}
          />
          {code ? <BusyWith code={code}>{rule}</BusyWith> : rule}
        </div>
      </Board>
      {code && <Found code={code} />}
    </>
  );
}

/** Dots in place of its children while the code is looked up. */
function BusyWith({ code, children }: { readonly code: string; readonly children: ReactNode }) {
  const say = useText();
  const { status } = useProvider(joinCustomContestNotifierProvider({ code }));
  // Only loading hides the children. After a failure they are back, and Found shows the message.
  if (status !== 'loading') return children;
  return (
    <p role="status" aria-label={say.plain('kit.loading')} className={classes(text.small, css.busy)}>
      <BusyDots />
    </p>
  );
}

/**
 * The answer is part of the file name, so a new value also needs a picture of its own.
 */
const Gate = ({ answer }: { answer: 'busy' | 'found' | 'wrong' }) => (
  <div className={classes(surface.inset, css.scene)}>
    <Picture name={`custom/gate_${answer}.svg`} className={css.gate} />
  </div>
);

function GateOf({ code }: { code: string }) {
  const answer = useProvider(joinCustomContestNotifierProvider({ code }), ({ status, error }) => {
    // A refusal is an answer about the code, so the gate shows it as wrong. Any other failure,
    // such as a lost connection, says nothing about the code, and the gate stays as it was while
    // waiting.
    if (status === 'error') return isRefusal(error) ? 'wrong' : 'busy';
    return status === 'data' ? 'found' : 'busy';
  });
  return <Gate answer={answer} />;
}

function Found({ code }: { code: string }) {
  const say = useText();
  const container = useContainer();
  const provider = joinCustomContestNotifierProvider({ code });
  const { status, data: contest, error } = useProvider(provider);
  const { retry, reload } = useNotifier(provider);
  // The hook takes a list, so the one contest is wrapped. It gets reload and not retry because
  // reload leaves the card in place when the request fails.
  useReloadAtTurn(contest ? [contest] : [], reload, true);
  // A refused code would be refused again, so the player gets only the reason, to be read out at
  // once. Other failures may pass, so they come with a retry.
  if (status === 'error') {
    const message = markWords(capitalize(failureText(error, container)));
    return isRefusal(error) ? (
      <p role="alert" className={classes(text.head, text.red, css.refusal)}>
        {message}
      </p>
    ) : (
      <ErrorRetryView message={message} onRetry={retry} />
    );
  }
  // Still loading. The dots next to the field show that, so nothing is needed here.
  if (!contest) return null;
  return (
    <PrivateCode value={code}>
      <section className={css.found}>
        <p className={text.bold}>
          {markWords(
            say.plain('custom.createdBy', contest.creator?.username || say.plain('custom.tarvelinUser')),
          )}
        </p>
        <CatalogueContestCard contest={contest} />
      </section>
    </PrivateCode>
  );
}
