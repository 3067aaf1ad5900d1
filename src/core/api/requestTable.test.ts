import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {getBuilderName} from './getBuilderName';
import {requestTable} from './requestTable';

const source = join(__dirname, '../..');

const actionModules = readdirSync(source, {recursive: true, encoding: 'utf8'}).filter(file =>
  /\/(?!use[A-Z])\w*Actions\.ts$/.test(file),
);

it('every request that can be put has a builder', () => {
  const types = actionModules
    .flatMap(file => Object.values(require(join(source, file)) as Record<string, unknown>))
    .map(creator => (creator as {type?: unknown} | null)?.type)
    .filter(type => typeof type === 'string' && type.endsWith('_REQUEST')) as string[];
  expect(types.length).toBeGreaterThan(40);
  expect(types.filter(type => !requestTable[getBuilderName(type)])).toEqual([]);
});
