import assert from 'node:assert';
import {readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {phoneJourney} from './harness/journey';

phoneJourney('a damaged database is set aside, and the app works again', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.sees(/^Roof survey, Gable Street 4/);
  await phone.endApp();
  const folder = join(phone.device.folder, 'databases');
  // What was written last may still lie beside the database, and would mend it.
  for (const name of readdirSync(folder).filter(one => /^state\.db/.test(one))) {
    rmSync(join(folder, name));
  }
  const damaged = 'Not a database any more. '.repeat(500);
  writeFileSync(join(folder, 'state.db'), damaged);

  await phone.openApp();
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.sees(/^Roof survey, Gable Street 4/);
  const aside = readdirSync(folder).filter(name => /^state\.db\.damaged-\d+$/.test(name));
  assert.deepEqual(
    aside.map(name => readFileSync(join(folder, name), 'utf8')),
    [damaged],
  );
  await phone.restart();
  await phone.sees(/^Roof survey, Gable Street 4/);
});
