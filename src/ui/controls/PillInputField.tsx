import { AppTextFormField, type AppTextFormFieldProps } from './AppTextFormField.tsx';

/** A dark field with large type, for codes. */
export const PillInputField = (props: AppTextFormFieldProps) => (
  <AppTextFormField kind="dark" keyboard="name" {...props} />
);
