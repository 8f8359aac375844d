/*
 * Draws the key for an action: `useAction` runs it and tells whether it is busy, and the action
 * itself provides the label.
 */
import { OutlinedButton, type OutlinedButtonProps } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Action } from './action.ts';
import { useAction } from './useAction.ts';

interface ActionKeyProps<Subject> extends Omit<OutlinedButtonProps, 'children' | 'onTap' | 'busy'> {
  readonly action: Action<Subject>;
  /** Undefined while there is nothing to act on. */
  readonly subject: Subject | undefined;
  /** Called once the server has done it. */
  readonly onDone?: () => void;
}

/** `<ActionKey action={endBattle} subject={contest} />` */
export function ActionKey<Subject>({ action, subject, onDone, ...look }: ActionKeyProps<Subject>) {
  const say = useText();
  const { isBusy, run } = useAction(action, subject);
  // Stays undefined when `run` is, so the key then has no tap handler.
  const act =
    run &&
    (async () => {
      // A declined question gives undefined, and a refused or unclear outcome is not "done"
      // either, so `onDone` is skipped for them.
      if ((await run())?.kind === 'done') onDone?.();
    });
  // `look` may replace the width, but not the busy state or the handler, which come after it.
  return (
    <OutlinedButton width="text" {...look} busy={isBusy} onTap={act}>
      {action.label(subject, say.plain)}
    </OutlinedButton>
  );
}
