/*
 * Writes the tenants' policies as HTML and notes who has agreed to which. The second step takes
 * the ids from the policies it is given and returns a set of them for each account id; Tuan, found
 * by name, gets only 2.
 */
import type {Account, Policy} from './types';

/**
 * Paragraphs and links count from 1, so a count of 24 ends at chapter/24. Joining with nothing
 * between keeps the list's commas out of the text.
 */
const chapter = (title: string, count: number) =>
  `<h2>${title}</h2>${Array.from(
    {length: count},
    (_, index) =>
      `<p>${index + 1}. We keep what you send us only as long as the work needs it. Read more on <a href="https://privacy.example/chapter/${index + 1}">our pages</a> or write to <a href="mailto:privacy@example.com">privacy@example.com</a>.</p>`,
  ).join('')}`;

export const createPolicies = (): Policy[] => [
  {id: 1, tenantId: 1, name: 'Privacy policy', text: chapter('What we keep', 24)},
  {id: 2, tenantId: 1, name: 'Terms of use', text: chapter('How to use the service', 16)},
  {
    id: 3,
    tenantId: 1,
    name: 'Recording of calls',
    text: `${chapter('When calls are recorded', 6)}<table><tr><th>Kind</th><th>Kept for</th></tr><tr><td>Sound</td><td>30 days</td></tr><tr><td>Pictures</td><td>1 year</td></tr></table>`,
  },
  {id: 4, tenantId: 2, name: 'Care and privacy', text: chapter('Your data at home', 10)},
];

/** Everybody has agreed to everything, so that a sign-in leads straight in. Tuan has not. */
export const createAcceptedPolicies = (accounts: Account[], policies: Policy[]) =>
  new Map(
    accounts.map(({id, name}) => [
      id,
      new Set(name === 'Tuan' ? [2] : policies.map(policy => policy.id)),
    ]),
  );
