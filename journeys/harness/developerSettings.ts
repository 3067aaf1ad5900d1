import type {Phone} from './phone';

/** The hidden way: sixteen taps on the landing screen's picture, which lies under its logo. */
export const openDeveloperSettings = async (phone: Phone) => {
  await phone.control("Let's go").waitFor();
  const picture = phone.page.locator('img').nth(1);
  for (let tap = 0; tap < 16; tap++) {
    await picture.click({force: true});
  }
  await phone.sees('Settings');
};
