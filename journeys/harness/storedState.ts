import type {Phone} from './phone';

type Entries = Record<string, string>;

/**
 * Replaces what the phone has stored, as it was when the app was closed. A page of the same address
 * that isn't the app does it, so that the app writes nothing in between.
 */
export const storeWhileClosed = async (
  {page}: Phone,
  stored: {entries?: Entries; oldRecord?: object},
) => {
  await page.goto('/control');
  await page.evaluate(async ({entries = {}, oldRecord}) => {
    const opening = indexedDB.open('client-state');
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
