import { OutlinedButton, type OutlinedButtonProps } from '../../ui/controls/OutlinedButton.tsx';
import { useText } from '../../ui/text/useText.tsx';
import type { Action } from './action.ts';
import { useAction } from './useAction.ts';

interface ActionKeyProps<Subject> extends Omit<OutlinedButtonProps, 'children' | 'onTap' | 'busy'> {
  readonly action: Action<Subject>;
  /** Undefined while there is none. */
  readonly subject: Subject | undefined;
}

/** `<ActionKey action={endBattle} subject={contest} />` */
export function ActionKey<Subject>({ action, subject, ...look }: ActionKeyProps<Subject>) {
  const say = useText();
  const { isBusy, run } = useAction(action, subject);
  return (
    <OutlinedButton width="text" {...look} busy={isBusy} onTap={run}>
      {action.label(subject, say.plain)}
    </OutlinedButton>
  );
}
