import { Picture } from './Picture.tsx';

/** The logo with the name, in white. */
export const WhiteLogo = ({ className }: { readonly className?: string }) => (
  <Picture name="logo/logo_white.svg" label="Tarvelin" className={className} />
);
