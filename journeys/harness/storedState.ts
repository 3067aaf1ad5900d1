import type {Phone} from './phone';
import {until} from './until';

type Entries = Record<string, string>;

/** What the phone has stored, as soon as it holds the text. */
export const readEntries = ({page}: Phone, text: string) =>
  until(
    () =>
      page.evaluate(async () => {
        const opening = indexedDB.open('client-state');
        await new Promise(resolve => {
          opening.onsuccess = resolve;
        });
        const store = opening.result.transaction('entries').objectStore('entries');
        const [names, values] = [store.getAllKeys(), store.getAll()];
        await new Promise(resolve => {
          values.onsuccess = resolve;
        });
        opening.result.close();
        const pairs = names.result.map((name, index) => [name, values.result[index]]);
        return Object.fromEntries(pairs) as Entries;
      }),
    entries => JSON.stringify(entries).includes(JSON.stringify(text).slice(1, -1)),
  );

/**
 * Replaces what the phone has stored, as it was when the app was closed. A page of the same address
 * that isn't the app does it, so that the app writes nothing in between.
 */
export const storeWhileClosed = async (
  {page}: Phone,
  stored: {entries?: Entries; oldRecord?: object; secrets?: Entries},
) => {
  await page.goto('/control');
  await page.evaluate(async ({entries = {}, oldRecord, secrets = {}}) => {
    const opening = indexedDB.open('client-state');
    // On a busy machine the app may not have come that far.
    opening.onupgradeneeded = () => opening.result.createObjectStore('entries');
    await new Promise(resolve => {
      opening.onsuccess = resolve;
    });
    const transaction = opening.result.transaction('entries', 'readwrite');
    transaction.objectStore('entries').clear();
    for (const [key, value] of Object.entries(entries)) {
      transaction.objectStore('entries').put(value, key);
    }
    await new Promise(resolve => {
      transaction.oncomplete = resolve;
    });
    opening.result.close();
    for (const [key, value] of Object.entries(secrets)) {
      sessionStorage.setItem(key, value);
    }
    if (oldRecord) {
      localStorage.setItem('persist-root', JSON.stringify(oldRecord));
    }
  }, stored);
};

/** Ann Berger in "Highroof Inspections" with an answer that waits for upload. Sign her in before. */
export const storeWaitingWork = (phone: Phone) =>
  storeWhileClosed(phone, {
    oldRecord: {
      version: 38,
      appSettings: {
        isLoggedIn: true,
        lastAuthInfoUpdate: '2026-12-31T09:30:00.000Z',
        tenantSubdomain: 'highroof',
        tenantSettings: {tenantName: 'Highroof Inspections', isOfflineAvailable: true},
      },
      currentUser: {Id: 11, Name: 'Ann Berger', Email: 'ann.berger@example.com', TenantId: 1},
      session: {
        queues: {
          pagesQueue: [],
          formAnswersQueue: [
            {answer: {ContentId: 103, FormControlId: 1, Value: 'Loose ridge tile'}},
          ],
          failedToUploadPagesList: [],
          failedToUploadAnswersList: [],
        },
      },
    },
  });
