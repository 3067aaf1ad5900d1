const zone = /(Z|[+-]\d\d:?\d\d)$/i;

/** A moment as the service tells it: without a zone it is UTC. Null for what is no moment. */
export const readMoment = (text?: string | null): Date | null => {
  if (!text) {
    return null;
  }
  const date = new Date(zone.test(text) || !text.includes('T') ? text : `${text}Z`);
  return Number.isNaN(date.getTime()) ? null : date;
};
