/** The folders of iOS, then those of Android. */
const folders = [
  {pattern: /^file:\/\/.*\/Documents/s, marker: '[DOCUMENTS_PATH]'},
  {pattern: /^file:\/\/.*\/Caches/s, marker: '[CACHE_PATH]'},
  {pattern: /^file:\/\/.*\/files/s, marker: '[DOCUMENTS_PATH]'},
  {pattern: /^file:\/\/.*\/cache/s, marker: '[CACHE_PATH]'},
];

/** An update of the app moves its folders, so stored paths name them by a marker. */
export const pathToRelativeConverter = <Path extends string | null | undefined>(path: Path) =>
  folders.reduce<string | null | undefined>(
    (converted, {pattern, marker}) => converted?.replace(pattern, marker),
    path,
  );
