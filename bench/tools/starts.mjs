const REST = 700;
const pressable = 'Pressable after ';

/**
 * The page itself says when a press on the button would reach it. The driver keeps out of the page until
 * then: the code with which it looks around would take a good part of the time that is measured.
 */
const notePressable = name => {
  const look = () => {
    const buttons = [...document.querySelectorAll('[role=button], button')];
    const button = buttons.find(({ariaLabel, textContent}) =>
      (ariaLabel ?? textContent).startsWith(name),
    );
    const {left, top, width, height} = button?.getBoundingClientRect() ?? {};
    const onTop = button && document.elementFromPoint(left + width / 2, top + height / 2);
    if (onTop && button.contains(onTop)) {
      console.info(`Pressable after ${performance.now()}`);
    } else {
      requestAnimationFrame(look);
    }
  };
  look();
};

/** From a navigation with nothing cached to the pressable button. */
export const prepareStart = async (
  {page, context},
  buttonName,
  {address = '/', slowdown = 4} = {},
) => {
  const devtools = await context.newCDPSession(page);
  await devtools.send('Network.setCacheDisabled', {cacheDisabled: true});
  await devtools.send('Emulation.setCPUThrottlingRate', {rate: slowdown});
  await page.addInitScript(notePressable, buttonName);
  return async () => {
    const said = page.waitForEvent('console', {
      predicate: message => message.text().startsWith(pressable),
      timeout: 60_000,
    });
    await page.goto(address, {waitUntil: 'commit'});
    const time = Number((await said).text().slice(pressable.length));
    // What a page fetches ahead after its start must not slow down the next one.
    await page.waitForTimeout(REST);
    return time;
  };
};
