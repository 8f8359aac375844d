import type { PictureName } from '../../ui/pictures/Picture.tsx';

const env = import.meta.env;

/** Where the house is to be found elsewhere. */
export const socialPages = {
  instagram: {
    url: env.VITE_INSTAGRAM ?? 'https://instagram.example/tarvelin',
    picture: 'things/camera.svg',
  },
  discord: { url: env.VITE_DISCORD ?? 'https://discord.example/tarvelin', picture: 'things/talk.svg' },
  youtube: { url: env.VITE_YOUTUBE ?? 'https://youtube.example/tarvelin', picture: 'things/television.svg' },
  twitter: { url: env.VITE_TWITTER ?? 'https://twitter.example/tarvelin', picture: 'things/horn.svg' },
} as const satisfies Record<string, { readonly url: string; readonly picture: PictureName }>;

export type SocialNetwork = keyof typeof socialPages;
