/*
 * Maps each network to its address and picture, and derives the type of network names from the
 * keys, so a new entry is at once a valid name for SocialKeys.
 */
import type { PictureName } from '../../ui/pictures/Picture.tsx';

const env = import.meta.env;

/**
 * Used only where the environment sets no address. In a device build it gives undefined, and
 * SocialKeys then draws no key for that network.
 */
const sandboxPage = (network: string) => (__DEVICE__ ? undefined : `https://${network}.example/tarvelin`);

/** The company's pages on social networks. A build for phones may leave some out. */
export const socialPages = {
  instagram: { url: env.VITE_INSTAGRAM ?? sandboxPage('instagram'), picture: 'things/camera.svg' },
  discord: { url: env.VITE_DISCORD ?? sandboxPage('discord'), picture: 'things/talk.svg' },
  youtube: { url: env.VITE_YOUTUBE ?? sandboxPage('youtube'), picture: 'things/television.svg' },
  twitter: { url: env.VITE_TWITTER ?? sandboxPage('twitter'), picture: 'things/horn.svg' },
} as const satisfies Record<string, { readonly url: string | undefined; readonly picture: PictureName }>;

export type SocialNetwork = keyof typeof socialPages;
