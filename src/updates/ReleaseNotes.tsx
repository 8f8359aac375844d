/*
 * Loads the newest version's release notes and shows them in a sandboxed frame. One state carries
 * the whole course: undefined while loading, then either 'failed' or the finished document. Retry
 * sets it back to undefined, which starts the effect again.
 */
import { useEffect, useState } from 'react';
import { useContainer } from '../container/react.ts';
import type { Writer } from '../container/ref.ts';
import { httpProvider } from '../platform/http.ts';
import { reportFailure } from '../services/log/errorReporter.ts';
import { PageHeader } from '../ui/boards/PageHeader.tsx';
import { ErrorRetryView } from '../ui/lists/ErrorRetryView.tsx';
import { LogoLoader } from '../ui/motion/LogoLoader.tsx';
import { Place } from '../ui/pictures/Place.tsx';
import { useText } from '../ui/text/useText.tsx';
import { latestVersionProvider } from './data/latestVersion.ts';
import css from './ReleaseNotes.module.css';
import stylesheet from './releaseNotes.css?url';
import { readableNotes } from './rules/readableNotes.ts';

async function loadNotes(ref: Writer): Promise<string> {
  // There may be a newer version since the last check.
  const newest = await ref
    .notifier(latestVersionProvider)
    .load()
    .catch((error) => {
      // When the check fails, a version known from before will do. The error goes on only if there
      // is none.
      const known = ref.read(latestVersionProvider);
      if (known) return known;
      throw error;
    });
  const address = newest.releaseNotesLink;
  // `URL.parse` gives null for a malformed address instead of throwing, so that ends in the same
  // error as an address with http.
  if (URL.parse(address)?.protocol !== 'https:') throw new Error('The release notes have no safe address');
  const { status, text } = await ref.read(httpProvider).get(address);
  if (status !== 200) throw new Error(`The release notes answer with ${status}`);
  // The stylesheet's address is made absolute against the app's own, so it does not depend on
  // where the notes come from.
  return readableNotes(text, address, new URL(stylesheet, location.href).href);
}

/** The notes of the newest version. Without `onClose`, Back closes the page. */
export function ReleaseNotes({ onClose }: { onClose?: () => void }) {
  const say = useText();
  const container = useContainer();
  const [notes, setNotes] = useState<string | 'failed'>();
  useEffect(() => {
    // Either result ends the loading; only undefined asks for the notes.
    if (notes !== undefined) return;
    let isWanted = true;
    const take = (next: string) => isWanted && setNotes(next);
    // The second argument handles only errors of `loadNotes`, not those of `take`.
    loadNotes(container).then(take, (error) => {
      reportFailure(container, 'loading the release notes', error);
      take('failed');
    });
    // The request is not cancelled. Its late answer is dropped, though a late failure is still
    // reported.
    return () => {
      isWanted = false;
    };
  }, [container, notes]);
  return (
    <main className={css.page}>
      <Place name="places/roofs_left.svg" height={136} fade={50} className={css.place} />
      <PageHeader title={say('updates.notesTitle')} {...(onClose && { onBack: onClose })} />
      {notes === undefined && <LogoLoader />}
      {notes === 'failed' && <ErrorRetryView onRetry={() => setNotes(undefined)} />}
      {/* Scripts are blocked: one from outside could reach the app's bridge to the phone. */}
      {notes && notes !== 'failed' && (
        <iframe
          title={say.plain('updates.notesTitle')}
          sandbox="allow-same-origin"
          srcDoc={notes}
          className={css.notes}
        />
      )}
    </main>
  );
}
