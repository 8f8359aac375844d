/*
 * Turns network names into a line of picture links: each name is looked up in socialPages, and a
 * tap opens the address found there. The order of the keys is the order of the names passed in.
 */
import { useContainer } from '../../container/react.ts';
import type { TapOptions } from '../../ui/controls/answerTap.ts';
import { openLink } from '../../ui/controls/openLinks.ts';
import { TrackedTapArea } from '../../ui/controls/TrackedTapArea.tsx';
import { Picture } from '../../ui/pictures/Picture.tsx';
import css from './SocialKeys.module.css';
import { type SocialNetwork, socialPages } from './socialPages.ts';

/**
 * These reporting options are spread onto every key alike. What tells the keys apart in a report
 * is the type property, which carries the network's name.
 */
interface SocialKeysProps extends Pick<TapOptions, 'button' | 'event'> {
  readonly networks: readonly SocialNetwork[];
}

/** Links to the company's pages on social networks. */
export function SocialKeys({ networks, ...reported }: SocialKeysProps) {
  const container = useContainer();
  return (
    <p className={css.keys}>
      {networks.map((network) => {
        const { url, picture } = socialPages[network];
        // A network with no address gets no key at all, so callers can name any network without
        // checking the build first.
        if (!url) return null;
        return (
          <TrackedTapArea
            key={network}
            label={network}
            properties={{ type: network }}
            onTap={() => openLink(container, url, network, 'externalApplication')}
            {...reported}
          >
            <Picture name={picture} className={css.sign} />
          </TrackedTapArea>
        );
      })}
    </p>
  );
}
