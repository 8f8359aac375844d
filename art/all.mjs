// All pictures and sounds that ship. Each module in drawings/, games/ and sounds/ exports some of them as its default.
import { readdirSync } from 'node:fs';

const exportsIn = async (folder) => {
  const files = readdirSync(new URL(folder, import.meta.url)).sort();
  const modules = await Promise.all(files.map((file) => import(`./${folder}${file}`)));
  return modules.flatMap((module) => module.default ?? []);
};

export const pictures = await exportsIn('drawings/');
export const sounds = await exportsIn('sounds/');

/** Drawings that ship inside a game's code, since they change with each puzzle and take colours from the page. */
export const gameDrawings = await exportsIn('games/');
