const REQUEST = Symbol('request');
let request = 'a test';

/** Reads the answer to a request. In tests its partial records remember the name. */
export function readAnswerTo<Answer>(name: string, read: () => Answer): Answer {
  if (!__CHECKS_READS__) return read();
  request = name;
  try {
    return read();
  } finally {
    request = 'a test';
  }
}

/** For the fields of a partial record that is being read from an answer. */
export const fromRequest = (): object => (__CHECKS_READS__ ? { [REQUEST]: request } : {});

/** Whether a request has asked for this field of a partial record. */
export const tells = <T extends object>(value: T, field: keyof T): boolean => Object.hasOwn(value, field);

/**
 * What the fields of a partial record read as for which its request has not asked. In tests reading one of them fails,
 * unless its default is meant: not told is not "no".
 */
export const untold = (type: string, defaults: object, defaultIsMeant: readonly string[]): object =>
  __CHECKS_READS__ ? checked(type, defaults, defaultIsMeant) : defaults;

const checked = (type: string, defaults: object, defaultIsMeant: readonly string[]): object =>
  new Proxy(defaults, {
    get(_, field, value) {
      if (typeof field === 'string' && Object.hasOwn(defaults, field) && !defaultIsMeant.includes(field)) {
        const error = new Error(`"${field}" of a ${type} from "${value[REQUEST]}", which never asks for it`);
        // An error guard may catch it. This also fires an `error` event, which the journeys listen for.
        globalThis.reportError?.(error);
        throw error;
      }
      return Reflect.get(defaults, field);
    },
  });
