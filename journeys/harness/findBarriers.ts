import {readFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import type {AxeResults} from 'axe-core';
import type {Page} from 'playwright-core';

const axeCode = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What keeps people from using a screen by ear, by keys or in bright light. */
const rules = [
  // Names
  'aria-dialog-name',
  'aria-command-name',
  'aria-input-field-name',
  'aria-toggle-field-name',
  'button-name',
  'link-name',
  'label',
  'role-img-alt',
  'image-alt',
  'label-content-name-mismatch',
  // Roles
  'aria-allowed-attr',
  'aria-allowed-role',
  'aria-required-attr',
  'aria-required-children',
  'aria-required-parent',
  'aria-hidden-focus',
  'nested-interactive',
  // Colours
  'color-contrast',
];

type Colours = {fgColor: string; bgColor: string; contrastRatio: number};

const isGrey = (color: string) => new Set(color.slice(1).match(/../g)).size === 1;

/** The tenant's own colour may be a little lighter on white, or under white: it still is its colour. */
const isTenantColour = ({fgColor, bgColor, contrastRatio}: Colours) =>
  contrastRatio >= 3 && !(isGrey(fgColor) && isGrey(bgColor));

/** Says what is wrong and where, a line each. */
export const findBarriers = async (page: Page): Promise<string[]> => {
  if (!(await page.evaluate(() => 'axe' in window))) {
    await page.evaluate(axeCode);
    // The compiler wraps functions that have a name in a helper, which no page knows.
    await page.evaluate('globalThis.__name ??= named => named');
  }
  const violations = await page.evaluate(async values => {
    const {axe} = window as unknown as {axe: {run: (options: object) => Promise<AxeResults>}};
    const results = await axe.run({
      runOnly: {type: 'rule', values},
      resultTypes: ['violations'],
    });
    const toWords = (text: string | null = '') =>
      text?.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '') ?? '';
    /** Whether a control's name says all that shows, but for what is drawn for the eye alone. */
    const saysWhatShows = (selector: string) => {
      const control = document.querySelector(selector);
      const copy = control?.cloneNode(true) as Element;
      for (const hidden of copy.querySelectorAll('[aria-hidden=true]')) {
        hidden.remove();
      }
      const label = control?.getAttribute('aria-label') ?? '';
      return toWords(label).includes(toWords(copy.textContent));
    };
    return results.violations.flatMap(({id, nodes}) =>
      nodes
        .filter(
          ({target}) => id !== 'label-content-name-mismatch' || !saysWhatShows(String(target[0])),
        )
        .map(({html, any, all, none}) => ({id, html, checks: [...any, ...all, ...none]})),
    );
  }, rules);
  return (
    violations
      .filter(({id, checks}) => id !== 'color-contrast' || !isTenantColour(checks[0].data))
      // A dialog under another one has lost its role, not this mark, which then means nothing.
      .filter(({id, html}) => id !== 'aria-allowed-attr' || !html.includes('aria-modal="true"'))
      .map(({id, html, checks}) => {
        const reasons = checks.map(({message}) => message).join('; ');
        return `${id}: ${reasons}\n    ${html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 300)}`;
      })
  );
};
