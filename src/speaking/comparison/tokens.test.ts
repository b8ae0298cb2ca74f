import {tokenizeForComparison} from './tokens';

test.each([
  ['我爱你', ['我', '爱', '你']],
  ['東京2020', ['東', '京', '2020']],
  ['hello  world', ['hello', 'world']],
  ['กิน น้ำ', ['กิ', 'น', 'น้ำ']],
  ["don't", ['don', 't']],
  [' ', []],
])('%j is compared by %j', (text, tokens) => {
  expect(tokenizeForComparison(text)).toEqual(tokens);
});
