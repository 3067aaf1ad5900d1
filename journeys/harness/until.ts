import {setTimeout as pause} from 'node:timers/promises';

/** Far longer than a user would wait: many journeys run at once, also on slow machines. */
export const patience = 30_000;

/** Asks again until the answer is right, and gives it back. */
export const until = async <Answer>(
  ask: () => Promise<Answer>,
  isRight: (answer: Answer) => boolean,
) => {
  const end = Date.now() + patience;
  while (true) {
    const answer = await ask();
    if (isRight(answer)) {
      return answer;
    }
    if (Date.now() > end) {
      throw new Error(`It stayed at ${JSON.stringify(answer)}`);
    }
    await pause(50);
  }
};
