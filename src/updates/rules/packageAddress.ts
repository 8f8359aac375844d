const PLAIN = 'Tarvelin.apk';

/** Where a version's own package lies, beside the one that always has the same name. */
export const packageAddress = (plain: string, build: number | undefined): string =>
  build === undefined ? plain : plain.replace(PLAIN, `Tarvelin-v${build}.apk`);
