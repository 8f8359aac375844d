import { createHttp, sendSoon } from '../http.ts';
import { hosted } from './hosted.ts';
import { answerAs } from './phone.ts';

export const http = createHttp(sendSoon, (address) =>
  answerAs('http', async () => {
    const answer = await fetch(hosted(address));
    return { status: answer.status, text: await answer.text() };
  }),
);
