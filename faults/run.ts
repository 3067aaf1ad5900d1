import {startService} from '../service/main';
import {compare} from './compare';
import {findWork} from './findWork';
import {createInspector, type Person} from './inspector';
import {bundleForNode} from './phone/bundle';
import {createPhone} from './phone/phone';
import {createChance} from './random';

const people: Person[] = [
  {accountId: 11, tenant: 'highroof', sessions: [101, 102]},
  {accountId: 12, tenant: 'highroof', sessions: [101, 102]},
  {accountId: 11, tenant: 'harbourcare', sessions: [201]},
];

/** Plays inspectors until so many faults have befallen them, and compares. */
export const playFaults = async ({
  seed,
  faults,
  phones = 6,
}: {
  seed: number;
  faults: number;
  phones?: number;
}) => {
  const client = await bundleForNode('faults/phone/client.ts');
  const {address, close, getWorld} = await startService({port: 0});
  const inspectors = Array.from({length: phones}, (_, index) => {
    const phone = createPhone({client, address});
    const order = [
      ...people.slice(index % people.length),
      ...people.slice(0, index % people.length),
    ];
    // Else the next seed would play most of the same inspectors.
    const chance = createChance(seed * phones + index);
    return {phone, inspector: createInspector(phone, order, chance)};
  });
  const count = () => inspectors.reduce((sum, {inspector}) => sum + inspector.countFaults(), 0);
  await Promise.all(
    inspectors.map(async ({inspector}) => {
      await inspector.start();
      while (count() < faults) {
        await inspector.step();
      }
      await inspector.finish();
    }),
  );

  const captures = inspectors.flatMap(({inspector}) => inspector.captures);
  const result = compare(captures, findWork(getWorld()));
  await Promise.all(inspectors.map(({phone}) => phone.close()));
  await close();
  const stuck = inspectors.flatMap(({inspector}) => inspector.stuck);
  return {
    captured: captures.length,
    stuck: stuck.length,
    summary: result.summary,
    stories: [...result.stories, ...stuck],
  };
};
