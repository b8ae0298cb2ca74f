/** @jest-environment ./jest.browser.js */
import {extractRawQueryParams} from './OneSignalService';

test("a push's link may carry another address, and name a place on its page", () => {
  expect(extractRawQueryParams('vantu://open?screen=web&url=https://vantu.app/?id=7#top')).toEqual({
    screen: 'web',
    url: 'https://vantu.app/?id=7',
  });
  expect(extractRawQueryParams('vantu://open')).toEqual({});
});
