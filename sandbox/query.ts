import { readdirSync, readFileSync } from 'node:fs';
import { createSchema, createYoga } from 'graphql-yoga';
import type { Account } from './accounts/account.ts';
import type { Asked, Field, Part } from './part.ts';
import { parts } from './parts.ts';
import { loginAgain } from './refusal.ts';
import type { Handler, Sandbox } from './sandbox.ts';
import { scalars } from './scalars.ts';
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

/** The world's GraphQL address, and the commands by which tests and people change the world. */
export function createQueryHandler(sandbox: Sandbox): Handler {
  let world = new World(sandbox.clock, sandbox.phone);
  sandbox.onReset(() => {
    world.changes.end();
    world = new World(sandbox.clock, sandbox.phone);
  });
  for (const part of parts)
    for (const [name, run] of Object.entries(part.commands ?? {}))
      sandbox.command(name, (args) => {
        world.events.play();
        return run(args, world);
      });

  const yoga = createYoga<object, Asked>({
    schema: createSchema<Asked>({ typeDefs, resolvers: resolvers(parts) }),
    graphqlEndpoint: '/query',
    maskedErrors: false,
    logging: false,
    graphiql: false,
    landingPage: false,
    fetchAPI: { Request, Response, Headers, ReadableStream, TextEncoder, TextDecoder, URL },
    context: ({ request }) => asked(world, request),
  });

  return async (request) => {
    world.events.play();
    const answer = await yoga.fetch(request);
    return new Response(answer.body, { status: 200, headers: answer.headers });
  };
}

function asked(world: World, request: Request): Asked {
  const token = request.headers.get('authorization')?.replace(/^Bearer\s*/, '');
  const userID = token && world.sessions.use(token);
  const viewer = userID ? world.accounts.find(userID) : undefined;
  return {
    world,
    get viewer(): Account {
      if (!viewer) throw loginAgain();
      return viewer;
    },
  };
}

/** The parts' own form, in the one that the schema wants. */
function resolvers(all: readonly Part[]) {
  const root = (fields: Readonly<Record<string, Field>>[]) =>
    Object.fromEntries(
      fields.flatMap(Object.entries).map(([name, answer]: [string, Field]) => [
        name,
        (_: unknown, args: unknown, context: Asked) => {
          if (!open.has(name)) void context.viewer;
          return answer(args, context);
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
