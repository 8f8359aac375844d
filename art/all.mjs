// Everything that ships: each module in drawings/ and sounds/ gives a family as its default export.
import { readdirSync } from 'node:fs';

const familiesIn = async (folder) => {
  const files = readdirSync(new URL(folder, import.meta.url)).sort();
  const families = await Promise.all(files.map((file) => import(`./${folder}${file}`)));
  return families.flatMap((family) => family.default ?? []);
};

export const pictures = await familiesIn('drawings/');
export const sounds = await familiesIn('sounds/');
