/*
 * Shows the release notes as a page of their own, without an `onClose`.
 */
import { ReleaseNotes } from './ReleaseNotes.tsx';

export default function ReleaseNotesPage() {
  return <ReleaseNotes />;
}
