const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Expo's own looks for the code of an `import()` before it fetches it. That throws, and to say where, the browser reads
// the whole script a second time while a parent waits.
config.transformer.asyncRequireModulePath = 'metro-runtime/modules/asyncRequire';

// What libraries bring along and nobody here shows: each visitor of the page would wait for it.
const UNUSED = /^\.\/(?:components\/Animated(?:Flat|Section)List|Header\/Header|Badge|Button)(?:\.js)?$/;
const IN_LIBRARY = /node_modules\/(?:react-native-web|@react-navigation\/elements)\//;
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && UNUSED.test(name) && IN_LIBRARY.test(context.originModulePath)
    ? { type: 'sourceFile', filePath: `${__dirname}/src/platform/parts/unused.ts` }
    : context.resolveRequest(context, name, platform);

// These settings are written into the code, which the cache would otherwise keep from one build to the next.
config.cacheVersion += Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
  .map(([name, value]) => ` ${name}=${value}`)
  .join('');

module.exports = config;
