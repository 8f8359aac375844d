/** The logo without the name, in the text's colour. Inline, because the first page shows it. */
export const LogoMark = ({ className }: { readonly className?: string }) => (
  <svg className={className} viewBox="0 0 300 326" fill="currentColor" aria-hidden="true">
    <path
      fillRule="evenodd"
      d="m150 0 150 150-117.4 117.4 39.2 58.7H78.3l39.1-58.7L0 150ZM46 130.8q104-104 208 0a18 18 0 0 1-25.4 25.4Q198.3 126 168 119v122.3a18 18 0 0 1-36 0V119q-30.2 6.9-60.6 37.2A18 18 0 0 1 46 130.8"
    />
  </svg>
);
