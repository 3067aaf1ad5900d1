/**
 * Holds a minimal HTML page that points to the JSON interface.
 */
export const controlPage = '<!doctype html><title>Controls</title><p>Use the JSON interface.</p>';
