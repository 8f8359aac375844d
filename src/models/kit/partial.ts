import type { ValueType } from '../../value/value.ts';

const REQUEST = Symbol('request');
let request = 'a test';

/** Reads the answer to a request. In tests its partial values remember the name. */
export function readAnswerTo<Answer>(name: string, read: () => Answer): Answer {
  if (!__CHECKS_READS__) return read();
  request = name;
  try {
    return read();
  } finally {
    request = 'a test';
  }
}

/** For the fields of a partial value that is being read from an answer. */
export const fromRequest = (): object => (__CHECKS_READS__ ? { [REQUEST]: request } : {});

interface PartialOptions {
  readonly name: string;
  readonly secret?: ReadonlySet<string>;
  readonly defaults: () => object;
  /** These may be read without having been asked for. */
  readonly defaultIsMeant?: ReadonlySet<string>;
}

/**
 * The type of values that hold only the fields for which a request has asked. The others read as their default. In
 * tests reading one of them fails: not told is not "no".
 */
export const partialType = ({ defaults, defaultIsMeant, ...type }: PartialOptions): ValueType => ({
  ...type,
  defaults: () => (__CHECKS_READS__ ? checked(type.name, defaults(), defaultIsMeant) : defaults()),
});

/** Whether a request has asked for this field of a partial value. */
export const tells = <T extends object>(value: T, field: keyof T): boolean => Object.hasOwn(value, field);

const checked = (type: string, defaults: object, defaultIsMeant?: ReadonlySet<string>): object =>
  new Proxy(defaults, {
    get(_, field, value) {
      if (typeof field === 'string' && Object.hasOwn(defaults, field) && !defaultIsMeant?.has(field)) {
        const error = new Error(`"${field}" of a ${type} from "${value[REQUEST]}", which never asks for it`);
        // An error guard may catch it. This also fires an `error` event, which the journeys listen for.
        globalThis.reportError?.(error);
        throw error;
      }
      return Reflect.get(defaults, field);
    },
  });
