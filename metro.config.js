const {existsSync, readFileSync} = require('node:fs');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The compiled files hold these settings, so what was compiled for others can't be used again.
config.cacheVersion = [
  process.env.APP_ID || 'com.vorlan.react',
  ...Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .map(String)
    .sort(),
  readFileSync(`${__dirname}/app.config.ts`),
  readFileSync(`${__dirname}/package.json`),
].join();

// The browser's reader of codes.
config.resolver.assetExts.push('wasm');

// The official library for calls is no package of the registry: builds do without it, or are given it.
const callLibrary = `${__dirname}/node_modules/lib-jitsi-meet`;
const hasCallLibrary = existsSync(callLibrary);
const resolveCallLibrary = (context, name, platform) =>
  hasCallLibrary
    ? // Its signalling package lies inside or beside it.
      context.resolveRequest(
        {...context, originModulePath: `${callLibrary}/package.json`},
        name,
        platform,
      )
    : {type: 'empty'};

// Finished builds give browsers the icons in use only (see scripts/iconFonts.mjs).
const iconLibrary = /.*\/react-native-vector-icons\/(Fonts|glyphmaps)(?=\/)/;
const findIcons = (name, platform) =>
  platform === 'web' && process.env.HAS_CUT_ICONS
    ? name.replace(iconLibrary, `${__dirname}/build/icons`)
    : name;

// Covered screens keep their layout in browsers, as they do on phones.
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === 'strophe.js' || name.startsWith('lib-jitsi-meet/')) {
    return resolveCallLibrary(context, name, platform);
  }
  return platform === 'web' &&
    name === './components/Screen' &&
    context.originModulePath.includes('react-native-screens')
    ? {type: 'sourceFile', filePath: `${__dirname}/src/platform/navigators/Screen.web.tsx`}
    : context.resolveRequest(context, findIcons(name, platform), platform);
};

// A module runs when something of it is first used: the start doesn't wait for what it doesn't need.
config.transformer.getTransformOptions = async () => ({transform: {inlineRequires: true}});

module.exports = config;
