// The app's launcher and notification icons, in the five densities that Android asks for.
import { at, cutPath, dot, fill } from './hand/draw.mjs';
import { colouredMark, silhouette } from './hand/logo.mjs';
import { crown } from './hand/things.mjs';

/** Pixels for one unit of the phone's screen. */
const DENSITIES = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 };
const BACKGROUND = '#1C2C5C';

// The logo's drawing is 96 x 104.
const logo = (size, height, art = colouredMark) => {
  const scale = height / 104;
  return at((size - 96 * scale) / 2, (size - height) / 2, art(), { size: scale });
};

const ICONS = {
  // The phone crops this one to its own shape and may show only the middle 66 units.
  ic_launcher_foreground: { folder: 'mipmap', size: 108, art: () => logo(108, 56) },
  ic_launcher: {
    folder: 'mipmap',
    size: 48,
    art: () => fill(cutPath(44, 44, 8, 2, 2), BACKGROUND) + logo(48, 34),
  },
  ic_launcher_round: {
    folder: 'mipmap',
    size: 48,
    art: () => dot(24, 24, 23, BACKGROUND) + logo(48, 31),
  },
  // In the status bar Android draws only the silhouette, in its own colour.
  ic_notification_logo: { folder: 'drawable', size: 24, art: () => logo(24, 22, silhouette) },
  notif_mystery_shard: {
    folder: 'drawable',
    size: 64,
    art: () => dot(32, 32, 32, BACKGROUND) + at(8, 8, crown.art(), { size: 0.75 }),
  },
};

export const launcherIcons = Object.entries(DENSITIES).flatMap(([density, scale]) =>
  Object.entries(ICONS).map(([name, { folder, size, art }]) => ({
    file: `android/app/src/main/res/${folder}-${density}/${name}.png`,
    svg: () =>
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" width="${size * scale}" height="${size * scale}">${art()}</svg>`,
  })),
);
