import {googleKit} from './google';

/** As Android has it: the account that was chosen once counts until a sign-out. */
let mockChosen = '';
const mockChoose = jest.fn(() => 'ann');
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure() {},
    async signOut() {
      mockChosen = '';
    },
    async signIn() {
      mockChosen ||= mockChoose();
      return {type: 'success', data: {idToken: mockChosen}};
    },
  },
}));
jest.mock('@/platform/settings', () => ({settings: {googleWebClientId: 'web'}}));

test('after a logout somebody else can choose their account', async () => {
  expect(await googleKit.signIn()).toEqual({isSuccess: true, idToken: 'ann'});
  mockChoose.mockReturnValue('ben');
  expect(await googleKit.signIn()).toEqual({isSuccess: true, idToken: 'ben'});
});
