/** Compares the first three numbers of the versions; what is missing or no number counts as 0. */
export const isNewer = (offered: string, installed: string) => {
  const numbersOf = (version: string) =>
    [0, 1, 2].map(index => Number.parseInt(version.split('.')[index] ?? '', 10) || 0);
  const mine = numbersOf(installed);
  const difference = numbersOf(offered)
    .map((number, index) => number - mine[index])
    .find(Boolean);
  return (difference ?? 0) > 0;
};
