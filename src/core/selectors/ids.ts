/** The conference knows ids as texts only. */
export const getJitsiId = (id: string | number): string => String(id);

/** The service's ids are numbers above zero; anything else gives null. */
export const getVorlanId = (value: unknown): number | null => Number(value) || null;

/** A participant of a call is named by the service's user id, "-" and a suffix of the call. */
export const getVorlanUserId = (participantId: string): number | null =>
  getVorlanId(participantId.replace(/-.*$/s, ''));
