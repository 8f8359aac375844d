/**
 * What an asynchronous provider holds. A reload keeps the former data beside "loading", and a failure
 * keeps it beside the error, so that a screen never loses what it already shows.
 */
export type AsyncValue<T> =
  | { readonly status: 'loading'; readonly data?: T; readonly error?: unknown }
  | { readonly status: 'data'; readonly data: T; readonly error?: undefined }
  | { readonly status: 'error'; readonly data?: T; readonly error: unknown };

export const loading = <T>(former?: AsyncValue<T>): AsyncValue<T> =>
  former && 'data' in former ? { status: 'loading', data: former.data } : { status: 'loading' };

export const loaded = <T>(data: T): AsyncValue<T> => ({ status: 'data', data });

export const failed = <T>(error: unknown, former?: AsyncValue<T>): AsyncValue<T> =>
  former && 'data' in former ? { status: 'error', error, data: former.data } : { status: 'error', error };
