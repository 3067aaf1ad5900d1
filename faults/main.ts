import {playFaults} from './run';

/** `npm run faults -- 4711` plays the faults of that seed again, `-- 4711 200` only the first 200. */
export const main = async () => {
  const seed = Number(process.argv[2]) || Math.floor(Math.random() * 1e6);
  const faults = Number(process.argv[3]) || 1000;
  console.log(`Seed ${seed}`);
  const {captured, stuck, stories, summary} = await playFaults({seed, faults});
  for (const story of stories) {
    console.log(`\n${story}`);
  }
  console.log(`\n${captured} captured, ${stuck} phones stuck with some of it`);
  console.log(`${faults} faults: ${summary}`);
  process.exit(stories.length > 0 ? 1 : 0);
};
