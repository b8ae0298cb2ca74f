import {QueryClient} from '@tanstack/react-query';
import {curriculumQueryOptions} from './curriculumQuery';
import {fetchCurriculum} from './fetchCurriculum';

jest.mock('@/backend/sdk/useIsSdkReady', () => ({}));
jest.mock('./fetchCurriculum', () => ({fetchCurriculum: jest.fn(async () => ({source: 'real'}))}));

test.each([
  ['with internet', false, 'real', 1],
  ['without internet nobody is asked', true, 'fallback', 0],
])('%s', async (_, isOffline, source, requests) => {
  jest.mocked(fetchCurriculum).mockClear();
  const course = {nativeLanguage: 'en', targetLanguage: 'th'};
  const options = {...course, isSdkReady: true, isAppInChina: false, isOffline};
  const queryClient = new QueryClient();
  expect(await queryClient.fetchQuery(curriculumQueryOptions(options))).toMatchObject({source});
  expect(fetchCurriculum).toHaveBeenCalledTimes(requests);
  queryClient.clear();
});
