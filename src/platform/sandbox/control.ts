/** Gives a command to the sandbox and gives its answer: `control('moveClock', { seconds: 60 })`. */
export async function control<Answer = unknown>(command: string, args: object = {}): Promise<Answer> {
  const answer = await fetch('/sandbox/control', {
    method: 'POST',
    body: JSON.stringify({ ...args, command }),
  });
  return (await answer.json()) as Answer;
}
