import {createHash} from 'node:crypto';
import {existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {fileURLToPath} from 'node:url';
import {cutIconFonts} from './iconFonts.mjs';
import {installPackages} from './packages.mjs';
import {copyPdfWorker} from './pdfWorker.mjs';
import {main, PlainError, root, run} from './run.mjs';

const sources = ['src', 'assets', 'public', 'index.ts', 'app.config.ts', 'editions.json'];
const settings = [
  'package.json',
  'package-lock.json',
  'tsconfig.json',
  'metro.config.js',
  'babel.config.js',
];

const filesIn = path =>
  readdirSync(join(root, path), {withFileTypes: true}).flatMap(entry =>
    entry.isDirectory() ? filesIn(join(path, entry.name)) : [join(path, entry.name)],
  );

/** Changes whenever a file does that the build is made of. */
const fingerprint = show => {
  const files = [...sources, ...(show ? ['bench'] : []), ...settings]
    .filter(path => existsSync(join(root, path)))
    .flatMap(path => (/\.\w+$/.test(path) ? [path] : filesIn(path)))
    .filter(path => !/\.test\.tsx?$/.test(path));
  const hash = createHash('sha1');
  for (const file of files.sort()) {
    hash.update(file).update(readFileSync(join(root, file)));
  }
  // It comes and goes without a trace in any of them.
  hash.update(String(existsSync(join(root, 'node_modules/lib-jitsi-meet'))));
  return hash.digest('hex');
};

/**
 * The page begins to read the stored state while the browser still fetches and compiles the client:
 * after that, nobody has to wait for it any more.
 */
const addEarlyScript = async page => {
  const {default: typescript} = await import('typescript');
  const source = readFileSync(join(root, 'src/platform/stateDatabase/index.web.ts'), 'utf8');
  const {outputText} = typescript.transpileModule(source, {
    compilerOptions: {target: 'es2022', module: 'commonjs', removeComments: true},
  });
  const html = readFileSync(page, 'utf8');
  writeFileSync(
    page,
    html.replace('</head>', () => `<script>(exports => {${outputText}})({})</script></head>`),
  );
};

/** In characters. Only the largest libraries are longer. */
const shortScript = 80_000;

/**
 * What several screens share stands in scripts of its own, most of them a few lines long. The client's
 * first script takes the short ones along: nobody has to fetch dozens of them before a screen opens.
 */
const joinShortScripts = folder => {
  const path = '/_expo/static/js/web';
  const scripts = join(folder, path);
  const read = name => readFileSync(join(scripts, name), 'utf8');
  const short = readdirSync(scripts).filter(
    name => name.startsWith('__shared') && read(name).length < shortScript,
  );
  const [first] = readFileSync(join(folder, 'index.html'), 'utf8').match(/index-\w+\.js/);
  // The loader looks here for what the page has already.
  const tellLoader = `{
    const loaded = (globalThis.__expo_chunk_completion__ ??= new Set());
    for (const name of ${JSON.stringify(short)}) {
      loaded.add(new URL('${path}/' + name, location.href).href);
    }
  }`;
  writeFileSync(join(scripts, first), [...short.map(read), tellLoader, read(first)].join('\n'));
};

/** The edition to build and run: the APP_ID setting. */
export const chosenEdition = () => {
  const editions = Object.keys(JSON.parse(readFileSync(join(root, 'editions.json'), 'utf8')));
  const id = process.env.APP_ID || editions[0];
  if (!editions.includes(id)) {
    throw new PlainError(`APP_ID "${id}" is no edition. Use one of: ${editions.join(', ')}`);
  }
  return id;
};

/** Builds into a folder under build/, unless it holds what the present sources give. */
const buildIfChanged = async ({folder, what, options, settings, finish = () => undefined}) => {
  copyPdfWorker();
  const stamp = join(root, folder, '.built-from');
  const builtFrom = fingerprint(settings.EXPO_PUBLIC_SHOW);
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === builtFrom) {
    return folder;
  }
  console.error(`Building ${what}...`);
  await cutIconFonts();
  // Built aside, so that a broken build never replaces one that works or is being served.
  const fresh = `${folder}.${process.pid}`;
  const {code, output} = await run('npx', ['expo', 'export', ...options, '--output-dir', fresh], {
    EXPO_NO_TELEMETRY: '1',
    // A developer's own settings are for real phones.
    EXPO_NO_DOTENV: '1',
    HAS_CUT_ICONS: '1',
    NO_COLOR: '1',
    CI: '1',
    ...settings,
  });
  if (code !== 0) {
    rmSync(join(root, fresh), {recursive: true, force: true});
    const reason = output.match(/\w*Error: .*?(?=\n\s*(Import stack|at ))/s)?.[0] ?? output;
    throw new PlainError(`There is no build of ${what}.\n${reason.trim()}`);
  }
  await finish(join(root, fresh));
  writeFileSync(join(root, fresh, '.built-from'), builtFrom);
  rmSync(join(root, folder), {recursive: true, force: true});
  renameSync(join(root, fresh), join(root, folder));
  return folder;
};

/**
 * Builds the browser client of an edition, if its sources changed since the last time.
 * `show`: what the entry shows instead of the app (see index.ts).
 */
export const buildClient = ({appId = chosenEdition(), show = ''} = {}) =>
  buildIfChanged({
    folder: join('build', show ? `web-${show}` : `web-${appId}`),
    what: 'the browser client',
    options: ['-p', 'web'],
    settings: {APP_ID: appId, EXPO_PUBLIC_SHOW: show},
    finish: async folder => {
      joinShortScripts(folder);
      await addEarlyScript(join(folder, 'index.html'));
    },
  });

/** Both phones' scripts as they are in the finished app, but readable. */
export const buildPhones = () =>
  buildIfChanged({
    folder: join('build', 'phones'),
    what: 'the Android and iOS bundles',
    options: ['-p', 'android', '-p', 'ios', '--no-bytecode', '--no-minify'],
    // There is no bridge for their calls but the local service.
    settings: {EXPO_PUBLIC_DIRECT_CALLS: '1'},
  });

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  main(async () => {
    await installPackages();
    console.log(`The client is in ${await buildClient()}`);
  });
}
