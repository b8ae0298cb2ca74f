import {PROVIDER_FACEBOOK} from '../constants';
import {chooseAccount} from './chooseAccount';
import type {FacebookKit} from './types';

let accessToken: string | null = null;

export const facebookKit: FacebookKit = {
  async logIn() {
    accessToken = await chooseAccount(PROVIDER_FACEBOOK);
    return {isCancelled: accessToken === null};
  },
  getToken: async () => (accessToken ? {accessToken} : null),
  getPhotoUrl: async () => null,
};
