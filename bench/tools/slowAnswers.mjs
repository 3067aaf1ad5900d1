/** What a poor network adds to each answer, in milliseconds. */
export const LATE = 2000;

/** Paths of the service; the client's own files have others. */
const isAnswer = ({pathname}) => /^\/(api|identity|vorlan|[a-z]+-service)\b/.test(pathname);

/** Gives a function that sets how late every answer comes from then on. */
export const prepareDelay = async ({page}) => {
  let delay = 0;
  await page.route(isAnswer, async route => {
    await new Promise(resolve => setTimeout(resolve, delay));
    // The page may be gone by now.
    await route.continue().catch(() => undefined);
  });
  return lateness => {
    delay = lateness;
  };
};
