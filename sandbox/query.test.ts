import { expect, test } from 'vitest';
import { createSandbox } from './create.ts';

test('a ready session asks who it is', async () => {
  const sandbox = createSandbox();
  const { accessToken } = (await sandbox.control('signIn', { phone: '+919000000001' })) as {
    accessToken: string;
  };
  const answer = await sandbox.handle(
    new Request('http://sandbox/query', {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${accessToken}` },
      body: JSON.stringify({ query: 'query CurrentUser { me { id username createdAt } }' }),
    }),
  );
  expect(await answer.json()).toMatchObject({ data: { me: { username: 'Kabir' } } });
});
