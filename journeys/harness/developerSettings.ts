import type {Phone} from './phone';

/** The hidden way: sixteen taps on the landing screen's picture. */
export const openDeveloperSettings = async (phone: Phone) => {
  await phone.control("Let's go").waitFor();
  for (let tap = 0; tap < 16; tap++) {
    await phone.page.mouse.click(195, 400);
  }
  await phone.sees('Settings');
};
