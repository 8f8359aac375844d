// Everything that ships: each module in drawings/, games/ and sounds/ gives a family as its default export.
import { readdirSync } from 'node:fs';

const familiesIn = async (folder) => {
  const files = readdirSync(new URL(folder, import.meta.url)).sort();
  const families = await Promise.all(files.map((file) => import(`./${folder}${file}`)));
  return families.flatMap((family) => family.default ?? []);
};

export const pictures = await familiesIn('drawings/');
export const sounds = await familiesIn('sounds/');

/** Drawings that come as a part of a game's code, since they change with each puzzle and take colours from the page. */
export const gameDrawings = await familiesIn('games/');
