/*
 * Draws a plain outlined button with translated words and a headset picture, whose tap opens the
 * community chat. The container is read while rendering, because hooks can't run inside the tap
 * handler that needs it.
 */
import { useContainer } from '../../container/react.ts';
import { Picture } from '../pictures/Picture.tsx';
import { useText } from '../text/useText.tsx';
import { OutlinedButton } from './OutlinedButton.tsx';
import { openCommunityChatLink } from './openLinks.ts';

/** Opens the community chat, where the team helps. */
export function GetInTouchKey({ width }: { readonly width: 'wide' | 'text' }) {
  const say = useText();
  const container = useContainer();
  return (
    <OutlinedButton
      kind="plain"
      width={width}
      event="getInTouch"
      onTap={() => openCommunityChatLink(container)}
    >
      {say('kit.getInTouch')}
      <Picture name="things/headset.svg" width={30} />
    </OutlinedButton>
  );
}
