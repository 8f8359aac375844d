import { readdirSync, readFileSync } from 'node:fs';
import { createSchema, createYoga } from 'graphql-yoga';
import type { Account } from './accounts/account.ts';
import type { ReadConfig } from './config.ts';
import type { Asked, Field, Part } from './part.ts';
import { parts } from './parts.ts';
import { loginAgain, Refusal } from './refusal.ts';
import { Replica } from './replica.ts';
import type { Handler, Sandbox } from './sandbox.ts';
import { scalars } from './scalars.ts';
import { senderOf } from './senderOf.ts';
import { createTampering } from './tampering.ts';
import { translatorFor } from './translate.ts';
import { World } from './world.ts';

const schemaFolder = new URL('./schema/', import.meta.url);
const typeDefs = readdirSync(schemaFolder)
  .filter((name) => name.endsWith('.graphql'))
  .map((name) => readFileSync(new URL(name, schemaFolder), 'utf8'));

/** The fields that answer before anybody has signed in. */
const open = new Set([
  'requestOTPForSignInUp',
  'signInUpUser',
  'refreshToken',
  'userByReferralCode',
  'getLatestAppVersionV2',
]);

export const schema = createSchema<Asked>({ typeDefs, resolvers: resolvers(parts) });

/** The world's GraphQL address, and the commands by which tests and people change the world. */
export function createQueryHandler(sandbox: Sandbox, config: ReadConfig): Handler {
  let world: World;
  sandbox.onReset((lagMs) => {
    world?.changes.end();
    world = new World(sandbox.clock, sandbox.phone, config, sandbox.documents);
    if (lagMs > 0) world.replica = new Replica(world, sandbox, config, lagMs);
  });
  // Due events run with each request. Without this they would wait for the next one.
  sandbox.updates.whileConnected(() => {
    world.events.play();
    world.replica?.catchUp();
  });
  for (const { commands = {}, addresses = {} } of parts) {
    for (const [name, run] of Object.entries(commands))
      sandbox.command(name, (args) => {
        world.events.play();
        return world.change((world) => run(args, world));
      });
    for (const [path, answer] of Object.entries(addresses))
      sandbox.route(path, (request) => world.change((world) => answer(request, world)));
  }

  const yoga = createYoga<object, Asked>({
    schema,
    graphqlEndpoint: '/query',
    maskedErrors: false,
    logging: false,
    graphiql: false,
    landingPage: false,
    fetchAPI: { Request, Response, Headers, ReadableStream, TextEncoder, TextDecoder, URL },
    plugins: [createTampering(sandbox)],
    context: (context) => addAsked(world, context),
  });

  return async (request) => {
    world.events.play();
    const refusal = world.versions.refuse(request.headers.get('user-agent'));
    // Updates can still be downloaded.
    if (refusal && !(await request.clone().text()).includes('"getLatestVersion"')) return refusal;
    const answer = await yoga.fetch(request);
    const { headers } = answer;
    const translate = translatorFor(request);
    const isStream = headers.get('content-type')?.startsWith('text/event-stream');
    const body = isStream ? numbered(answer.body, translate) : translate(await answer.text());
    // A refusal is an answer like any other: the library's choice of status depends on the headers of the request.
    return new Response(body, { status: 200, headers });
  };
}

/** Gives each event of a live stream its id, by which the app tells where it was cut off. */
function numbered(
  body: ReadableStream<Uint8Array> | null,
  translate: (json: string) => string,
): ReadableStream<Uint8Array> | undefined {
  let id = 0;
  const reader = new TextDecoder();
  const writer = new TextEncoder();
  return body?.pipeThrough(
    new TransformStream<Uint8Array, Uint8Array>({
      transform: (bytes, out) => {
        const text = reader.decode(bytes, { stream: true });
        const translated = text.replace(/(?<=^data: )\{.*\}$/gm, translate);
        out.enqueue(writer.encode(translated.replace(/^event: next$/gm, () => `id: ${++id}\nevent: next`)));
      },
    }),
  );
}

/** The library copies the context, and copying would read `viewer`, which refuses requests without a token. */
function addAsked(newest: World, context: { request: Request; params: { query?: string } }): Asked {
  const { viewer, phone } = senderOf(newest, context.request);
  const isQuery = /^\s*(query|\{)/.test(context.params.query ?? '');
  const world = (isQuery && newest.replica?.catchUp()) || newest;
  if (viewer) newest.change(({ calendars }) => calendars.visit(viewer.id));
  Object.defineProperty(context, 'viewer', {
    get(): Account {
      if (!viewer) throw loginAgain();
      return sameAccount(world, viewer);
    },
  });
  return { world, phone } as Asked;
}

/** A replica may not know a new player yet. */
function sameAccount({ accounts }: World, { id }: Account): Account {
  const account = accounts.find(id);
  if (!account) throw new Refusal('user not found');
  return account;
}

/** The same request to another world. */
const askedOf = (world: World, asked: Asked): Asked => ({
  world,
  phone: asked.phone,
  get viewer() {
    return sameAccount(world, asked.viewer);
  },
});

/** Turns the fields of all parts into resolvers. */
function resolvers(all: readonly Part[]) {
  const root = (fields: Readonly<Record<string, Field>>[]) =>
    Object.fromEntries(
      fields.flatMap(Object.entries).map(([name, answer]: [string, Field]) => [
        name,
        (_: unknown, args: unknown, asked: Asked) => {
          if (!open.has(name)) void asked.viewer;
          return asked.world.change((world) => answer(args, askedOf(world, asked)));
        },
      ]),
    );
  return {
    ...scalars,
    Query: root(all.map((part) => part.queries ?? {})),
    Mutation: root(all.map((part) => part.mutations ?? {})),
    Subscription: Object.fromEntries(
      all
        .flatMap((part) => Object.entries(part.subscriptions ?? {}))
        .map(([name, follow]) => [
          name,
          {
            subscribe: (_: unknown, args: unknown, context: Asked) => follow(args, context),
            resolve: (answer: unknown) => answer,
          },
        ]),
    ),
    User: Object.assign({}, ...all.map((part) => part.userFields ?? {})),
  };
}
