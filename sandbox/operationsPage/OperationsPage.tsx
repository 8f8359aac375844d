/*
 * Lets a developer pick an operation, fill in its variables and send it. The chosen name decides
 * the form's fields; sending turns them into variables, shows the request and stores one outcome,
 * either a record or a failure. A subscription keeps replacing that outcome until it is stopped.
 */
import { type FormEvent, useEffect, useRef, useState } from 'react';
import { apiProvider } from '../../src/api/client.ts';
import { failureText } from '../../src/api/failures.ts';
import { requestText } from '../../src/api/requestText.ts';
import { operations } from '../../src/app/allOperations.ts';
import { useContainer } from '../../src/container/react.ts';
import { ReadError } from '../../src/models/kit/ReadError.ts';
import css from './OperationsPage.module.css';
import { readVariables } from './readVariables.ts';
import { SignIn } from './SignIn.tsx';

type Outcome = { readonly record: unknown } | { readonly failure: unknown };

const rows = operations.toSorted((a, b) => a.name.localeCompare(b.name, 'en', { sensitivity: 'base' }));

/** Asks the backend anything that the app can ask, and shows what the app makes of the answer. */
export function OperationsPage() {
  const api = useContainer().read(apiProvider);
  const [name, setName] = useState('CurrentUser');
  const [request, setRequest] = useState('');
  const [outcome, setOutcome] = useState<Outcome>();
  // Ends the running subscription; does nothing until one has begun. A ref, because changing it
  // needs no new render.
  const stop = useRef(() => {});
  // Reads the ref only on unmount, so it stops the latest subscription and not the one known at
  // the first render.
  useEffect(() => () => stop.current(), []);
  // The name comes from the rows themselves, except for the initial one, which must therefore
  // exist among the operations.
  const operation = rows.find((row) => row.name === name)!;

  const choose = (next: string) => {
    stop.current();
    setName(next);
    setRequest('');
    setOutcome(undefined);
  };

  async function send(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    // Without this, news of an earlier subscription could overwrite the new outcome.
    stop.current();
    setOutcome(undefined);
    try {
      // The form is read before anything is awaited, because React clears currentTarget once the
      // handler has returned. Errors from reading the variables are shown as failures too.
      const variables = readVariables(operation, new FormData(event.currentTarget));
      setRequest(requestText(operation, variables));
      if (operation.kind === 'subscription') {
        stop.current = api.listen(operation, variables, (news) => {
          if (news.kind === 'answer') setOutcome({ record: news.answer });
          if (news.kind === 'failure') setOutcome({ failure: news.failure });
        });
      } else {
        setOutcome({ record: await api.send(operation, variables, { attempts: 1, checkSession: false }) });
      }
    } catch (failure) {
      setOutcome({ failure });
    }
  }

  return (
    <main className={css.page}>
      <h1>Ask the backend</h1>
      <SignIn />
      <form className={css.form} onSubmit={send} key={name}>
        <label>
          Operation
          <select value={name} onChange={({ currentTarget }) => choose(currentTarget.value)}>
            {rows.map((row) => (
              <option key={row.name}>{row.name}</option>
            ))}
          </select>
        </label>
        {Object.entries(operation.declared ?? {})
          .filter(([, kind]) => !kind.isConstant)
          .map(([variable, kind]) => (
            <label key={variable}>
              {variable}
              <input name={variable} placeholder={kind.type?.name} autoComplete="off" />
            </label>
          ))}
        <button type="submit">Send</button>
      </form>
      {request && <pre>{request}</pre>}
      {outcome && <Shown outcome={outcome} />}
    </main>
  );
}

function Shown({ outcome }: { outcome: Outcome }) {
  const container = useContainer();
  // Tests for the key and not its value, so an answer of null still counts as a record.
  if ('record' in outcome) {
    return (
      <section aria-label="Record">
        <pre>{JSON.stringify(outcome.record, null, 2)}</pre>
      </section>
    );
  }
  const { failure } = outcome;
  // False for other errors, which React renders as nothing.
  const path = failure instanceof ReadError && failure.path;
  // Shows both the technical message and the text that the app would give the player. Anything can
  // be thrown, so what is not an Error is turned into a string.
  return (
    <section aria-label="Failure" className={css.failure}>
      <p>
        {path && <code>{path}</code>} {failure instanceof Error ? failure.message : String(failure)}
      </p>
      <p>The player reads: “{failureText(failure, container)}”</p>
    </section>
  );
}
