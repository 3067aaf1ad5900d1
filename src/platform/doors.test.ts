import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

const exportsOf = (folder: string, names: string[]) => {
  const file = names.map(name => join(folder, name)).find(existsSync);
  const text = file ? readFileSync(file, 'utf8') : '';
  return [...text.matchAll(/^export (?:const |{)(\w+)/gm)].map(([, name]) => name).sort();
};

const doors = readdirSync(__dirname, {withFileTypes: true})
  .filter(entry => entry.isDirectory())
  .map(({name}) => name)
  // The control page has nothing to say to a phone.
  .filter(name => name !== 'deviceChannel');

// Types are checked against the phone's file alone: a call missing in browsers shows only there.
it.each(doors)('%s offers the same on phones and in browsers', name => {
  const folder = join(__dirname, name);
  const phone = exportsOf(folder, ['index.ts', 'index.tsx']);
  expect(phone).not.toEqual([]);
  // Where browsers can do the same there is one file for both.
  const browser = exportsOf(folder, ['index.web.ts', 'index.web.tsx', 'index.ts', 'index.tsx']);
  expect(browser).toEqual(phone);
});
