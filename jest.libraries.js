const {transformSync} = require('esbuild');
const {createTransformer} = require('babel-jest');

/**
 * Phones' libraries come as their sources. esbuild compiles them in a tenth of Babel's time, which
 * only React Native's own dialect needs.
 */
module.exports = {
  createTransformer() {
    const babel = createTransformer({
      caller: {name: 'metro', bundler: 'jest', platform: 'android'},
    });
    const needsBabel = source => source.includes('@flow') || source.includes('jest.mock');
    return {
      getCacheKey: babel.getCacheKey,
      process: (source, file, options) =>
        needsBabel(source)
          ? babel.process(source, file, options)
          : transformSync(source, {
              define: {'process.env.EXPO_OS': '"android"'},
              format: 'cjs',
              jsx: 'automatic',
              loader: file.endsWith('.ts') ? 'ts' : 'tsx',
              target: 'node20',
            }),
    };
  },
};
