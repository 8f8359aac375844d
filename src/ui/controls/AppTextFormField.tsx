import {
  type ChangeEvent,
  type ComponentProps,
  type ReactNode,
  type Ref,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { useProvider } from '../../container/react.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { latinDigits } from '../../value/latinDigits.ts';
import surface from '../boards/surfaces.module.css';
import { classes } from '../classes.ts';
import css from './AppTextFormField.module.css';

const KEYBOARDS = {
  text: {},
  /** Names and codes: nothing is suggested or corrected. */
  name: { autoCorrect: 'off', spellCheck: false, autoCapitalize: 'words' },
  code: { autoCorrect: 'off', spellCheck: false, autoCapitalize: 'characters' },
  digits: { inputMode: 'numeric' },
  decimal: { inputMode: 'decimal' },
  phone: { inputMode: 'tel', type: 'tel' },
  email: { inputMode: 'email', type: 'email', autoCapitalize: 'none' },
  url: { inputMode: 'url', autoCorrect: 'off', spellCheck: false, autoCapitalize: 'none' },
  search: { inputMode: 'search', enterKeyHint: 'search' },
} as const;

/** Keyboards of fields that hold nothing but a number. */
const NUMBERS = ['numeric', 'decimal', 'tel'];

export interface AppTextFormFieldProps {
  readonly value: string;
  readonly onChange: (text: string) => void;
  readonly label?: ReactNode;
  /** Shown while the field is empty; its name for a screen reader when there is no label. */
  readonly hint?: string;
  /** For a screen reader, when a title beside the field says what it is. */
  readonly name?: string;
  /** Why the text is not accepted. */
  readonly error?: ReactNode;
  /** The text is not accepted, and the element with `faultId` says why. */
  readonly isWrong?: boolean;
  readonly faultId?: string | undefined;
  readonly prefix?: ReactNode;
  readonly suffix?: ReactNode;
  /** Turns the typed text into what is kept and shown. */
  readonly format?: (typed: string) => string;
  readonly keyboard?: keyof typeof KEYBOARDS;
  /** Runs on the keyboard's Enter key. */
  readonly onDone?: () => void;
  /** Runs when the field loses the focus. */
  readonly onLeave?: () => void;
  readonly autofill?: ComponentProps<'input'>['autoComplete'];
  readonly maxLength?: number;
  readonly disabled?: boolean;
  /** "dark" lies on a board beside other things. */
  readonly kind?: 'dark';
  readonly className?: string;
  readonly ref?: Ref<HTMLInputElement>;
}

/** The app's text field. */
export function AppTextFormField({
  value,
  onChange,
  format = (typed) => typed,
  ...props
}: AppTextFormFieldProps) {
  const id = useId();
  const sounds = useProvider(soundEffectServiceProvider);
  const input = useRef<HTMLInputElement>(null);
  useImperativeHandle(props.ref, () => input.current!);
  // Phone keyboards compose words. A text that is being composed is not formatted until it is finished.
  const [composed, setComposed] = useState<string>();
  const fromEnd = useRef<number>(undefined);

  useLayoutEffect(() => {
    if (composed === undefined) placeCaret();
  });

  /** Keeps its distance from the end, since the format may have inserted characters before it. */
  const placeCaret = () => {
    const field = input.current!;
    if (fromEnd.current === undefined || document.activeElement !== field) return;
    const caret = Math.max(0, value.length - fromEnd.current);
    fromEnd.current = undefined;
    if (field.selectionStart !== caret && field.type !== 'email') field.setSelectionRange(caret, caret);
  };

  const change = (event: ChangeEvent<HTMLInputElement>) => {
    const field = event.currentTarget;
    const { value: typed, selectionStart, inputMode } = field;
    const isComposing = event instanceof InputEvent && event.isComposing;
    setComposed(isComposing ? typed : undefined);
    fromEnd.current = typed.length - (selectionStart ?? typed.length);
    const text = format(NUMBERS.includes(inputMode) ? latinDigits(typed) : typed).slice(0, props.maxLength);
    if (text === value) {
      if (isComposing) return;
      // A refused character causes no render that would reset the field.
      field.value = value;
      placeCaret();
      return;
    }
    sounds.play(text.length % 2 === 0 ? 'keypadTyping1' : 'keypadTyping2');
    onChange(text);
  };

  return (
    <div className={props.className}>
      {props.label && (
        <label className={css.label} htmlFor={id}>
          {props.label}
        </label>
      )}
      <div
        className={classes(
          surface.well,
          css.field,
          props.kind && css[props.kind],
          (!!props.error || props.isWrong) && css.bad,
        )}
      >
        {props.prefix && <span className={css.before}>{props.prefix}</span>}
        <input
          {...KEYBOARDS[props.keyboard ?? 'text']}
          {...(props.onDone && { enterKeyHint: 'done' })}
          ref={input}
          id={id}
          value={composed ?? value}
          placeholder={props.hint}
          aria-label={props.label ? undefined : (props.name ?? props.hint)}
          aria-invalid={props.error || props.isWrong ? true : undefined}
          aria-describedby={props.error ? `${id}-error` : props.faultId}
          autoComplete={props.autofill ?? 'off'}
          disabled={props.disabled}
          onChange={change}
          onCompositionEnd={() => setComposed(undefined)}
          onBlur={() => {
            setComposed(undefined);
            props.onLeave?.();
          }}
          onKeyDown={(event) => event.key === 'Enter' && !event.isComposing && props.onDone?.()}
        />
        {props.suffix}
      </div>
      {props.error && (
        <p id={`${id}-error`} className={css.fault} role="alert">
          {props.error}
        </p>
      )}
    </div>
  );
}
