/*
 * Shows six avatars side by side, each coloured by its id, so that two may share a colour, and the
 * logo.
 */
import type { Examples } from '../examples.ts';
import { UserAvatar } from './UserAvatar.tsx';
import { WhiteLogo } from './WhiteLogo.tsx';

export default {
  Avatars: () => (
    <div style={{ display: 'flex', gap: 'calc(8 * var(--px))' }}>
      {['a1', 'b2', 'c3', 'd4', 'e5', 'f6'].map((id) => (
        <UserAvatar key={id} userId={id} />
      ))}
    </div>
  ),
  Logo: () => <WhiteLogo />,
} satisfies Examples;
