import {mkdirSync} from 'node:fs';
import {basename, join} from 'node:path';
import {fileURLToPath} from 'node:url';
import {build} from 'esbuild';

const root = fileURLToPath(new URL('../..', import.meta.url));

/** Client code as one file that runs in Node: only the phone's parts are others. */
export const bundleForNode = async (entry: string) => {
  const folder = join(root, 'build/node');
  const outfile = join(folder, `${basename(entry, '.ts')}.js`);
  mkdirSync(folder, {recursive: true});
  await build({
    entryPoints: [join(root, entry)],
    outfile,
    absWorkingDir: root,
    bundle: true,
    platform: 'node',
    format: 'cjs',
    jsx: 'automatic',
    sourcemap: 'inline',
    alias: {'react-native': 'react-native-web'},
    external: ['ws'],
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
    conditions: ['browser', 'import'],
    loader: {'.js': 'jsx', '.ttf': 'empty', '.png': 'empty', '.jpg': 'empty', '.mp3': 'empty'},
    define: {'process.env.EXPO_PUBLIC_SHOW': '""', __DEV__: 'false'},
    logLevel: 'error',
    plugins: [
      {
        name: 'doors',
        setup: ({onResolve}) => {
          onResolve({filter: /^@\/platform\/\w+$/}, () => ({
            path: join(root, 'faults/phone/doors.ts'),
          }));
        },
      },
    ],
  });
  return outfile;
};
