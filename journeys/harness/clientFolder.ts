/** The built client that the journeys open. */
export const clientFolder = process.env.CLIENT || 'build/web-com.vorlan.react';
