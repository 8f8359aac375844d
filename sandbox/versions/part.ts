/*
 * Plays the host that the app is downloaded from, and links it to the published versions. A
 * request under `/downloads/` gets a listing in XML, a package described in JSON, a page of notes
 * or a 404. `publishVersion` adds to the same `versions` that the query and these pages read, so
 * the next request shows the new version.
 */
import type { Part } from '../part.ts';
import type { World } from '../world.ts';
import { HOST, type Version } from './versions.ts';

const textFile = (text: string, type: string) => new Response(text, { headers: { 'content-type': type } });

/**
 * Each sign is replaced once, in a single pass, so an ampersand becomes `&#38;` and is not escaped
 * again.
 */
const escaped = (text: string) => text.replace(/[<>&]/g, (sign) => `&#${sign.codePointAt(0)};`);

const fileOf = ({ version }: Version) => `Tarvelin-v${version}.apk`;

/** As a storage bucket lists its files. */
const listing = (versions: readonly Version[]) =>
  `<?xml version="1.0" encoding="UTF-8"?><ListBucketResult><Name>downloads</Name>${versions
    .map((version) => ({ Key: fileOf(version), at: version.publishedAt, Size: 38_000_000 + version.version }))
    .concat({ Key: 'Tarvelin.apk', at: versions.at(-1)!.publishedAt, Size: 38_000_000 })
    .map(
      ({ Key, at, Size }) =>
        `<Contents><Key>${Key}</Key><Generation>${at}000</Generation><MetaGeneration>1</MetaGeneration>` +
        `<LastModified>${new Date(at).toISOString()}</LastModified><ETag>"${at}"</ETag><Size>${Size}</Size></Contents>`,
    )
    .join('')}</ListBucketResult>`;

/** What a phone looks at before it installs a package. */
const packageOf = ({ version, name, signer }: Version) =>
  Response.json({ packageName: 'app.tarvelin.client', version, name, signer });

/** With a look and a script of its own, as web pages have. */
const notesOf = ({ name, notes }: Version) =>
  `<!doctype html><style>p { color: red }</style><header>Tarvelin</header><main><h1>${escaped(name)}</h1><p>${escaped(notes)}</p></main><script>document.querySelector('main').remove()</script>`;

/** The host that the app is downloaded from. */
function hosted(request: Request, { versions }: World): Response {
  // `/downloads/notes-7.html` leaves `notes-7.html`. The bare folder leaves an empty name, which
  // asks for the listing.
  const file = new URL(request.url).pathname.replace('/downloads/', '');
  if (!file) return textFile(listing(versions.all()), 'application/xml');
  if (file === 'Tarvelin.apk') return packageOf(versions.latest());
  // Searches from the end, so if a number was published twice, the later one answers.
  // `Tarvelin.apk` has no number and would match nothing here, so it is answered before.
  const known = versions
    .all()
    .findLast((one) => file === fileOf(one) || file === `notes-${one.version}.html`);
  if (!known) return new Response('No such file', { status: 404 });
  return file.endsWith('.apk') ? packageOf(known) : textFile(notesOf(known), 'text/html');
}

export const versionsPart: Part = {
  queries: {
    getLatestAppVersionV2: (_, { world }) => {
      // The version published last, even if an earlier one has a higher number.
      const { version } = world.versions.latest();
      return { version, releaseNotesLink: `${HOST}/notes-${version}.html` };
    },
  },
  commands: {
    /** { version: 7, name: "1.1.0", notes: "Faster home", minVersion: 7, signer: "somebody" } */
    publishVersion: ({ minVersion, ...version }, { versions }) =>
      versions.publish({ ...version, version: Number(version.version) }, Number(minVersion ?? 0)),
  },
  addresses: { '/downloads/': hosted },
};
