const NEWEST_PACKAGE = 'Tarvelin.apk';

/** The address of one version's package. The newest also has an address that never changes. */
export const packageAddress = (plain: string, build: number | undefined): string =>
  build === undefined ? plain : plain.replace(NEWEST_PACKAGE, `Tarvelin-v${build}.apk`);
