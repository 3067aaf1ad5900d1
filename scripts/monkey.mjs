import {existsSync} from 'node:fs';
import {join} from 'node:path';
import {findBrowser, installBrowser} from './browser.mjs';
import {buildClient} from './build.mjs';
import {readTypeScript, startLocalService} from './localService.mjs';
import {installPackages} from './packages.mjs';
import {main, PlainError, root} from './run.mjs';

/**
 * `npm run monkey -- 4711`: presses what shows at random, while network, tokens and answers fail at
 * random. Then all is well again, and the user must find the main screen with what the service has.
 * A seed presses the same again; several run one after the other; without any it takes a new one.
 */
const STEPS = Number(process.env.STEPS || 250);

const createRandom = seed => () => {
  // mulberry32
  seed = (seed + 0x6d2b79f5) | 0;
  let mixed = Math.imul(seed ^ (seed >>> 15), 1 | seed);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
};

/** In the page: where and what one of the controls is that a finger can reach. */
const findControl = (chance, selector) => {
  const reachable = [...document.querySelectorAll(selector)].flatMap(control => {
    const {x, y, width, height} = control.getBoundingClientRect();
    const middle = {x: x + width / 2, y: y + height / 2};
    const top = document.elementFromPoint(middle.x, middle.y);
    return top && control.contains(top) ? [{control, ...middle}] : [];
  });
  const chosen = reachable[Math.floor(chance * reachable.length)];
  if (!chosen) {
    return undefined;
  }
  const {control, x, y} = chosen;
  const name = control.getAttribute('aria-label') ?? control.textContent;
  return {x, y, name: `${control.role ?? control.tagName} "${name}"`};
};

const roles = ['button', 'link', 'tab', 'menuitem', 'checkbox', 'radio', 'switch'];
const controls = roles.map(role => `[role=${role}]:not([aria-disabled=true])`).join();
/** In the list of sessions. By chance alone most runs would hardly get into one. */
const sessions = ['Roof survey', 'Balcony', 'Solar panels']
  .map(name => `[role=button][aria-label^="${name}"]`)
  .join();

const run = async (browser, seed) => {
  const random = createRandom(seed);
  const oneOf = list => list[Math.floor(random() * list.length)];
  const {openPhone} = await import('../journeys/harness/phone.ts');
  const {openIdentityPage, signIn} = await import('../journeys/harness/signIn.ts');
  const {controlOf} = await import('../journeys/harness/control.ts');
  const clientFolder = process.env.CLIENT || 'build/web-com.vorlan.react';
  const service = await startLocalService({port: 0, clientFolder});
  const control = controlOf(service.address);
  const phone = await openPhone(browser, service.address);
  const {page} = phone;
  const steps = [];
  // What the app did stands beside the picture of a run that ended badly.
  await page.addInitScript(() => {
    // The frames in which documents show have no storage.
    if (window === window.top) {
      localStorage.CONFIG_SETTINGS = '{"enableFileLogging":true}';
    }
  });

  const press = async selector => {
    // A page that is just loading has none.
    const found = await page
      .evaluate(`(${findControl})(${random()}, ${JSON.stringify(selector)})`)
      .catch(() => undefined);
    if (found) {
      steps.push(found.name);
      await page.mouse.click(found.x, found.y);
      // As fast as a nervous thumb.
      await page.waitForTimeout(100);
    }
  };
  const type = async () => {
    await press('input, textarea');
    await page.keyboard.type(oneOf(['roof', '12', 'ä🏠"<b>']));
  };
  const troubles = {
    offline: control.goOffline,
    online: control.goOnline,
    expiredTokens: control.expireTokens,
    hubStops: control.stopHub,
    hubStarts: control.startHub,
    back: () => control.pressBack(),
    reload: () => page.reload(),
    failures: () =>
      control.answerNext({path: '/api/', status: oneOf([0, 400, 403, 500, 502]), times: 3}),
    slowness: () => control.answerNext({path: '/api/', status: 500, times: 2, delay: 3000}),
  };

  const makeAllWell = async () => {
    await control.forgetAnswers();
    await control.startHub();
    await control.goOnline();
  };

  const start = phone.control("Let's go");
  const reason = phone.control('OK');
  /** Who was signed out is greeted by the identity server. */
  const signInAgain = async () => {
    if (await start.isVisible()) {
      await makeAllWell();
      // Whoever deleted their profile is there again.
      await control.reset();
      // A press on "Let's go" has left the identity server's window open, and the app waits for it.
      await Promise.all(phone.context.pages().map(one => one !== page && one.close()));
      if (await reason.isVisible()) {
        await reason.click();
      }
      const identityPage = await openIdentityPage(phone);
      const choice = identityPage.getByRole('button', {name: /^(Ann Berger|Continue)/});
      await choice.first().click();
      await phone.press(/^Highroof Inspections/);
    }
  };

  /** Whoever chose to work offline, or has work waiting, stays offline until they say otherwise. */
  const endOfflineMode = async () => {
    const wasChosen = steps.some(step => /"(Offline mode|Continue Offline)"/.test(step));
    await phone.press('Account menu');
    await phone.press('Settings');
    await phone.press('Offline mode');
    const sync = phone.control('Sync');
    await sync.or(page.getByRole('switch', {name: 'Offline mode', checked: false})).waitFor();
    if (await sync.isVisible()) {
      await sync.click();
    } else if (!wasChosen) {
      throw new Error('The app was offline although nobody wanted it');
    }
    await control.pressBack();
  };

  /** The presses may have switched to another tenant. */
  const returnToHighroof = async () => {
    const tenant = await page.evaluate(() => sessionStorage.TENANT_SUBDOMAIN);
    if (!tenant.includes('highroof')) {
      await phone.press('Account menu');
      await phone.press('Switch tenant');
      await phone.press(/^Highroof Inspections/);
    }
  };

  const isOnline = page.getByRole('img', {name: 'Online'}).filter({visible: true});
  const isOffline = page.getByRole('img', {name: 'Offline'}).filter({visible: true});

  try {
    await page.goto('/');
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    for (let step = 0; step < STEPS; step += 1) {
      await signInAgain().catch(() => undefined);
      const kind = random();
      if (kind < 0.08) {
        const [name, cause] = oneOf(Object.entries(troubles));
        steps.push(`# ${name}`);
        await cause();
      } else if (kind < 0.15) {
        await type();
      } else {
        await press(kind < 0.25 ? sessions : controls);
      }
    }
    await makeAllWell();
    // Sessions that were left, moved or deleted are there again.
    await page.request.post('/control/world', {data: {sessions: 60}});
    await page.goto('/');
    await start.or(phone.control('Account menu')).first().waitFor({timeout: 60_000});
    await signInAgain();
    await isOnline.or(isOffline).first().waitFor();
    if (await isOffline.isVisible()) {
      await endOfflineMode();
    }
    await returnToHighroof();
    await isOnline.waitFor({timeout: 60_000});
    await phone.control(/^Solar panels, Ridge Road 12/).waitFor({timeout: 60_000});
    if (phone.uncaughtErrors.length > 0) {
      throw new Error(`Nobody caught in the page: ${phone.uncaughtErrors.join('\n')}`);
    }
    console.log(`${seed}: all is well after ${STEPS} steps`);
    return true;
  } catch (error) {
    const picture = await phone.savePicture(`monkey-${seed}`).catch(() => 'no picture');
    console.log(`${seed}: ${error.message}\n  ${picture}\n  ${steps.slice(-25).join('\n  ')}`);
    return false;
  } finally {
    await phone.close();
    await service.close();
  }
};

main(async () => {
  const seeds = process.argv.slice(2).map(Number);
  if (seeds.some(Number.isNaN)) {
    throw new PlainError('A seed is a number: npm run monkey -- 4711');
  }
  await installPackages();
  await installBrowser();
  await readTypeScript();
  if (!existsSync(join(root, 'build/web-com.vorlan.react/index.html'))) {
    await buildClient({appId: 'com.vorlan.react'});
  }
  const {chromium} = await import('playwright-core');
  const browser = await chromium.launch({executablePath: findBrowser()});
  let isWell = true;
  for (const seed of seeds.length > 0 ? seeds : [Date.now() % 100_000]) {
    isWell = (await run(browser, seed)) && isWell;
  }
  process.exit(isWell ? 0 : 1);
});
