import {toWholeNumber} from '../api/outsideValues';
import {isSecureAddress} from '../isSecureAddress';
import {LinkActionType} from './externalTriggerTypes';

export type LinkParams = {linkActionType: string} & Record<string, string | null>;

/** A tenant's name stands in headers, in paths and in the sign-in's address: it is one host label. */
const subdomainPattern = /^[a-z0-9]([a-z0-9-]{0,61}[a-z0-9])?$/i;
const isSubdomain = (text: string | null) => text !== null && subdomainPattern.test(text);

type Rules = Record<string, (value: string | null) => boolean>;

/** The parameters of each link, and what they may be. Others are not taken over. */
const knownLinks: Record<string, Rules> = {
  [LinkActionType.OpenApp]: {},
  [LinkActionType.OpenSession]: {
    sessionId: id => toWholeNumber(id) !== null,
    subdomain: text => text === null || isSubdomain(text),
  },
  [LinkActionType.SessionJoin]: {token: Boolean, subdomain: isSubdomain},
};

const parseAddress = (url: string) => {
  try {
    return isSecureAddress(url) ? new URL(url) : null;
  } catch {
    return null;
  }
};

/**
 * What a link asks for. Anybody can write one, so a link that isn't exactly as the app's own links
 * are leads nowhere: its kind is empty.
 */
export const linkParamsParser = (url: string): LinkParams => {
  const address = parseAddress(url);
  const path = address?.pathname.replace(/(.)\/+$/, '$1') ?? '';
  if (!address || !Object.hasOwn(knownLinks, path)) {
    return {linkActionType: ''};
  }
  // Host names know no letter case.
  const read = (name: string) => {
    const value = address.searchParams.get(name) || null;
    return name === 'subdomain' ? (value?.toLowerCase() ?? null) : value;
  };
  const rules = Object.entries(knownLinks[path]);
  return rules.every(([name, isValid]) => isValid(read(name)))
    ? {linkActionType: path, ...Object.fromEntries(rules.map(([name]) => [name, read(name)]))}
    : {linkActionType: ''};
};
