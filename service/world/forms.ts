/** The tenants' forms, those of the sessions, and what was answered. */
export type Forms = {prototypes: unknown[]; attached: unknown[]; answers: unknown[]};

export const createForms = (): Forms => ({prototypes: [], attached: [], answers: []});
