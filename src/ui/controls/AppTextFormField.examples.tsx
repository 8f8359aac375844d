/*
 * Examples of text fields that can really be typed into. The fields are controlled, so small
 * wrappers hold the text and feed each change back.
 */
import { useState } from 'react';
import type { Examples } from '../examples.ts';
import { Glyph } from '../pictures/Glyph.tsx';
import { AppTextFormField, type AppTextFormFieldProps } from './AppTextFormField.tsx';
import { PillInputField } from './PillInputField.tsx';

/**
 * The given props are spread last, so an example may replace even `value` or `onChange`. `first`
 * only fills the state on mounting; changing it later has no effect.
 */
function Field({ first = '', ...props }: Partial<AppTextFormFieldProps> & { first?: string }) {
  const [value, setValue] = useState(first);
  return <AppTextFormField value={value} onChange={setValue} {...props} />;
}

function Code() {
  const [value, setValue] = useState('');
  return <PillInputField value={value} onChange={setValue} hint="Search" prefix={<Glyph name="search" />} />;
}

export default {
  // The disabled and failed looks come from the example's arguments, not from checking the number.
  Phone: ({ words, failed, disabled }) => (
    <Field
      label={words('Enter Phone Number')}
      prefix="+91"
      keyboard="phone"
      first="98765 43210"
      disabled={disabled}
      error={failed ? words('Invalid phone number') : undefined}
    />
  ),
  Wrong: () => <Field hint="Phone number" prefix="+91" first="01234 56789" error="Invalid phone number" />,
  Hint: () => <Field hint="Referral Code" suffix={<Glyph name="search" />} keyboard="name" />,
  Dark: () => <Code />,
} satisfies Examples;
