import {playFaults} from './run';

const FAULTS = 1000;

/** `npm run faults -- 4711` plays the faults of that seed again. */
export const main = async () => {
  const seed = Number(process.argv[2]) || Math.floor(Math.random() * 1e6);
  console.log(`Seed ${seed}`);
  const {captured, stories, summary} = await playFaults({seed, faults: FAULTS});
  for (const story of stories) {
    console.log(`\n${story}`);
  }
  console.log(`\n${captured} captured`);
  console.log(`${FAULTS} faults: ${summary}`);
  process.exit(stories.length > 0 ? 1 : 0);
};
