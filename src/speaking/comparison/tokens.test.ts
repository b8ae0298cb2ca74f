afterEach(() => jest.restoreAllMocks());

/** A fresh module, for it remembers what the device can do. */
function loadTokens(): typeof import('./tokens') {
  jest.resetModules();
  return require('./tokens');
}

test.each([
  ['我爱你', ['我', '爱', '你'], ['我', '爱', '你']],
  ['東京2020', ['東', '京', '2020'], ['東', '京', '2020']],
  ['hello  world', ['hello', 'world'], ['hello', 'world']],
  ['กิน', ['กิ', 'น'], ['ก', 'ิ', 'น']],
  ["don't", ['don', 't'], ["don't"]],
  [' ', [], []],
])(
  '%j is compared by %j, on devices without a segmenter by %j',
  (text, byClusters, byCodePoints) => {
    expect(loadTokens().tokenizeForComparison(text)).toEqual(byClusters);
    jest.spyOn(Intl, 'Segmenter').mockImplementation(() => {
      throw new Error('not here');
    });
    expect(loadTokens().tokenizeForComparison(text)).toEqual(byCodePoints);
  },
);
