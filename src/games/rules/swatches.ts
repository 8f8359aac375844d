import colours from 'material-colors/dist/colors.json';

/**
 * Keep this order, with the double entry: the dice pick by number, and other versions of the app must pick the same.
 */
export const swatches = [
  'red',
  'deep-orange',
  'pink',
  'purple',
  'deep-purple',
  'indigo',
  'blue',
  'light-blue',
  'cyan',
  'teal',
  'green',
  'light-green',
  'lime',
  'yellow',
  'amber',
  'orange',
  'deep-orange',
  'brown',
  'grey',
  'blue-grey',
] as const;

export type Swatch = (typeof swatches)[number];
export type Shade = 50 | 100 | 200 | 300 | 400 | 500 | 600 | 700 | 800 | 900;

export const colourOf = (swatch: Swatch, shade: Shade = 500): string => colours[swatch][shade];
