const OWN_DOMAIN = process.env.EXPO_PUBLIC_OWN_EMAIL_DOMAIN || 'noaddress.example';

/** Somebody who was signed up without an address has one at the service's own domain, which nobody reads. */
export const FAKE_EMAIL_REGEXP = new RegExp(`@${OWN_DOMAIN.replaceAll('.', '\\.')}$`);
