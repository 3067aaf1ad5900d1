import assert from 'node:assert/strict';
import {execFile} from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import {join, resolve} from 'node:path';
import {promisify} from 'node:util';

const used = [
  'assets',
  'node_modules',
  'scripts',
  'app.config.ts',
  'editions.json',
  'firebase.json',
];
const copied = ['package.json', 'tsconfig.json'];

/** They belong to nobody's Firebase project: enough to make the projects, not to build them. */
const firebaseFiles = (appId: string) => ({
  GOOGLE_SERVICES_JSON: JSON.stringify({client: [{client_info: {package_name: appId}}]}),
  GOOGLE_SERVICE_INFO_PLIST: `<plist version="1.0"><dict><key>BUNDLE_ID</key><string>${appId}</string></dict></plist>`,
});

/** Everything that a pattern with one group finds, sorted, each once. */
export const findAll = (text: string, pattern: RegExp) =>
  [...new Set([...text.matchAll(pattern)].map(([, found]) => found))].sort();

/**
 * Makes both native projects of an edition, aside from this one. Gives a reader for their files, by
 * name. Without the Firebase files it fails as it would for whoever forgets them.
 */
export const makeProjects = async (appId: string, hasFirebase = true) => {
  const folder = resolve('build/projects', `${appId}${hasFirebase ? '' : '-incomplete'}`);
  rmSync(folder, {recursive: true, force: true});
  mkdirSync(folder, {recursive: true});
  for (const name of used) {
    symlinkSync(resolve(name), join(folder, name));
  }
  for (const name of copied) {
    cpSync(name, join(folder, name));
  }
  const env: NodeJS.ProcessEnv = {...process.env, APP_ID: appId, CI: '1', EXPO_NO_TELEMETRY: '1'};
  for (const [name, text] of hasFirebase ? Object.entries(firebaseFiles(appId)) : []) {
    env[name] = join(folder, name);
    writeFileSync(env[name], text);
  }
  await promisify(execFile)('npx', ['expo', 'prebuild', '--no-install'], {cwd: folder, env});
  const files = ['android', 'ios'].flatMap(project =>
    readdirSync(join(folder, project), {recursive: true, encoding: 'utf8'}).map(path =>
      join(folder, project, path),
    ),
  );
  return (name: string) => {
    const file = files.find(path => path.endsWith(name));
    assert.ok(file, `There is no ${name}`);
    return readFileSync(file, 'utf8');
  };
};

const PERMISSION = /android:name="(?:android\.permission\.)?([\w.]+)"/g;

/** The permissions that the finished Android app has: its own, and those that its libraries add. */
export const androidPermissions = (manifest: string) => {
  const {dependencies} = JSON.parse(readFileSync('package.json', 'utf8'));
  const libraries = Object.keys(dependencies)
    .map(name => `node_modules/${name}/android/src/main/AndroidManifest.xml`)
    .filter(path => existsSync(path))
    .map(path => readFileSync(path, 'utf8'));
  const lines = findAll([manifest, ...libraries].join('\n'), /(<uses-permission\s[^>]*>)/g);
  const isRemoved = (line: string) => line.includes('tools:node="remove"');
  const refused = findAll(lines.filter(isRemoved).join(), PERMISSION);
  return findAll(lines.join(), PERMISSION).filter(name => !refused.includes(name));
};
