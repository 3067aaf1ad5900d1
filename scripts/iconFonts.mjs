import {mkdirSync, readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {root} from './run.mjs';

const library = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';

/** Every text in the sources that could name an icon. */
const readNames = () =>
  new Set(
    readdirSync(join(root, 'src'), {recursive: true})
      .filter(file => /\.tsx?$/.test(file))
      .flatMap(file =>
        readFileSync(join(root, 'src', file), 'utf8').match(/(?<=['"])[\w-]+(?=['"])/g),
      ),
  );

/**
 * Cuts the icons' fonts and tables down to those in use: a browser on a poor network would fetch for 40
 * seconds before the first "Back" shows. metro.config.js takes them from here.
 */
export const cutIconFonts = async () => {
  const {default: subsetFont} = await import('subset-font');
  const names = readNames();
  const folder = join(root, 'build/icons');
  mkdirSync(folder, {recursive: true});
  for (const family of ['Ionicons', 'MaterialIcons', 'MaterialCommunityIcons']) {
    const read = file => readFileSync(join(root, library, file));
    const codes = Object.entries(JSON.parse(read(`glyphmaps/${family}.json`))).filter(([name]) =>
      names.has(name),
    );
    const characters = String.fromCodePoint(...codes.map(([, code]) => code));
    const font = await subsetFont(read(`Fonts/${family}.ttf`), characters, {targetFormat: 'woff2'});
    writeFileSync(join(folder, `${family}.ttf`), font);
    writeFileSync(join(folder, `${family}.json`), JSON.stringify(Object.fromEntries(codes)));
  }
};
