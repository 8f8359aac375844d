/*
 * Turns a short description of an API operation into the full row that the request code works
 * with. The declared variables serve twice: they give the head of the GraphQL document, and they
 * decide what is posted, which defaults step in and what counts as missing. The kind of the answer
 * becomes the reader. A row holds no state between requests.
 */
import { flag, type Kind, readWith, real, rupees, text, whole } from '../models/kit/kinds.ts';
import { readAnswerTo } from '../models/kit/partial.ts';
import type { Given, Shape } from '../models/kit/record.ts';
import type { AnyOperation, Operation } from './operation.ts';

const scalar = <T>(name: string, kind: Kind<T>): Kind<T> => ({ ...kind, type: { name } });

/** The types of variables, beside the input records, which bring their own. */
export const ID = scalar('ID', text);
export const Str = scalar('String', text);
export const Int = scalar('Int', whole);
export const Float = scalar('Float', real);
/**
 * Declared to the server as a Float like the one above; the two differ in how a value is read and
 * written here.
 */
export const Rupees = scalar('Float', rupees);
export const Bool = scalar('Boolean', flag);

interface Options {
  /** The definitions that follow the operation, in the order in which they are sent. */
  readonly fragments?: readonly string[];
  readonly attempts?: number;
  readonly repeatable?: boolean;
  readonly isOpen?: boolean;
  readonly asksInEnglish?: boolean;
  readonly root?: string;
}

/**
 * A kind whose default is null may be left out and is declared without "!". One with another
 * default, such as a constant, keeps the "!", since a value is posted for it in any case.
 */
const isOptional = (kind: Kind<unknown>) => kind.missing?.() === null;

/**
 * `{ id: ID }` gives `query getDQUsers($id: ID!)`. Without variables the parentheses go too,
 * because GraphQL does not allow an empty pair.
 */
function head(kind: string, name: string, variables: Shape): string {
  const declared = Object.entries(variables).map(
    ([variable, kind]) => `$${variable}: ${kind.type?.name}${isOptional(kind) ? '' : '!'}`,
  );
  return `${kind} ${name}${declared.length > 0 ? `(${declared.join(', ')})` : ''}`;
}

/** Leaves out the null fields of an input record; nested records and free objects are sent as they are. */
function writeVariable(kind: Kind<unknown>, value: unknown): unknown {
  const json = kind.write(value);
  if (typeof json !== 'object' || json === null || Array.isArray(json) || kind.type?.name === 'Any')
    return json;
  return Object.fromEntries(Object.entries(json).filter(([, field]) => field !== null));
}

/** Selections are written over several lines, which need not be sent. */
const onOneLine = (text: string) => text.trim().replace(/\s+/g, ' ');

/* @__NO_SIDE_EFFECTS__ */
const rowOf =
  (kind: AnyOperation['kind']) =>
  /* @__NO_SIDE_EFFECTS__ */
  <const V extends Shape, Answer>(
    name: string,
    variables: V,
    selection: string,
    answer: Kind<Answer>,
    {
      fragments = [],
      attempts = 5,
      repeatable = false,
      isOpen = false,
      asksInEnglish = false,
      root = /\w+/.exec(selection)?.[0] ?? '',
    }: Options = {},
  ): Operation<Given<V>, Answer> => ({
    name,
    kind,
    root,
    attempts,
    repeatable,
    isOpen,
    asksInEnglish,
    declared: variables,
    // Put together at each reading, so loading a row costs no text work. Spreading a row, as
    // `answeredBy` does, reads it once and keeps the plain string.
    get document() {
      return [`${head(kind, name, variables)} { ${selection} }`, ...fragments].map(onOneLine).join('\n\n');
    },
    variables(given: Readonly<Record<string, unknown>>) {
      const posted: Record<string, unknown> = {};
      // Goes through the declared variables, not the given ones, so a key that the row does not
      // declare is not posted.
      for (const [variable, kind] of Object.entries(variables)) {
        // A given null counts as not given and yields to the default, while 0 and false stand.
        // After that undefined means missing and throws, and null means that the variable is left
        // out.
        const value = given[variable] ?? kind.missing?.();
        if (value === undefined) throw new Error(missingMessage(name, variable));
        if (value !== null) posted[variable] = writeVariable(kind, value);
      }
      return posted;
    },
    read: (given) => readAnswerTo(name, () => readWith(answer, given)),
  });

const missingMessage = (name: string, variable: string) =>
  `Tried to build class "G${name}Req" but nested builder for field "vars" threw: ` +
  `Tried to construct class "G${name}Vars" with null for non-nullable field "${variable}".`;

/**
 * The kind opens the document and also steers repeats: `nextStep` sends a query again after a
 * passing failure, but a mutation only if its row says `repeatable`.
 */
export const query = rowOf('query');
export const mutation = rowOf('mutation');
export const subscription = rowOf('subscription');
