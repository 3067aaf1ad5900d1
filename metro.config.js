const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// index.ts is compiled differently for each of these, so each needs a cache of its own.
config.cacheVersion = process.env.EXPO_PUBLIC_SHOW || 'app';

module.exports = config;
