/**
 * Texts the metadata screens share for a failed load and an empty result.
 */
export const METADATA_ERROR_MESSAGE = "Can't get metadata";
export const NO_METADATA_MESSAGE = 'No metadata has been found...';
