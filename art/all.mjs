// Every picture that ships: each module in drawings/ gives a family as its default export.
import { readdirSync } from 'node:fs';

const files = readdirSync(new URL('drawings/', import.meta.url)).sort();
const families = await Promise.all(files.map((file) => import(`./drawings/${file}`)));

export const pictures = families.flatMap((family) => family.default ?? []);
