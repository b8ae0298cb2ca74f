const {transformSync} = require('esbuild');
const {createTransformer} = require('babel-jest');

/**
 * For phones all libraries come as their sources. esbuild compiles them and the app in a tenth of
 * the time that Babel takes, which only React Native's own dialect and Jest's mocks need.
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
              // `import()` has to become a `require`.
              supported: {'dynamic-import': false},
              define: {'process.env.EXPO_OS': '"android"'},
              format: 'cjs',
              jsx: 'automatic',
              loader: file.endsWith('.ts') ? 'ts' : 'tsx',
              target: 'node20',
            }),
    };
  },
};
