import { Picture } from './Picture.tsx';

/** Sign and name of the house in white. */
export const WhiteLogo = ({ className }: { readonly className?: string }) => (
  <Picture name="logo/logo_white.svg" label="Tarvelin" className={className} />
);
