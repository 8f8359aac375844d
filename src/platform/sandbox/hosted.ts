/** Where the sandbox keeps the files of the host that the app is downloaded from. */
export const hosted = (address: string): string => `/downloads${new URL(address).pathname}`;
