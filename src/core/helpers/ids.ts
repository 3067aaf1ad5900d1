/** The conference knows ids as texts only. */
export const getJitsiId = (id: string | number): string => String(id);

/** The service's ids are numbers above zero; anything else gives null. */
export const getVorlanId = (value: unknown): number | null => Number(value) || null;

/** A participant of a call is named by the service's user id, "-" and a suffix of the call. */
export const getVorlanUserId = (participantId: string): number | null =>
  getVorlanId(participantId.replace(/-.*$/s, ''));

/** A temporary id for a record that the service has not created yet. */
export const createFakeId = (): number => Math.floor(Math.random() * Date.now());

/** Names this run of the app. Work that is stored with another one's was cut short by its end. */
export const runId = createFakeId();

/** The push topic on which the service reaches the user of an e-mail address. */
export const generateFirebaseTopicByEmail = (email: string): string => {
  // Only characters of one byte can be encoded as they are.
  const isEncodable = [...email].every(character => character <= '\u00ff');
  const bytes = isEncodable ? email : String.fromCharCode(...new TextEncoder().encode(email));
  return btoa(bytes).replace(/=+$/, '');
};
