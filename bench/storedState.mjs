import {buildClient} from '../scripts/build.mjs';

/**
 * What it costs to keep a large state: 2,000 pages, 5,000 answers and 3,000 messages, in the
 * browser's own database. `openClient` opens a phone on the client in a folder.
 */
export const measureStoredState = async openClient => {
  const {page} = await openClient(await buildClient({show: 'storedState'}));
  const result = page.getByRole('status').filter({hasText: /./});
  const {saving, restoring} = JSON.parse(await result.textContent({timeout: 120_000}));
  return [
    {name: 'saving one answer / writing the whole state', ratio: saving, aim: 0.1},
    {name: 'restoring the state / parsing it', ratio: restoring, aim: 2},
  ];
};
