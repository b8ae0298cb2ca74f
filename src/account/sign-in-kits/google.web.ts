import {PROVIDER_GOOGLE} from '../constants';
import {chooseAccount} from './chooseAccount';
import type {GoogleKit} from './types';

export const googleKit: GoogleKit = {
  async checkPlayServices() {},
  async signIn() {
    const idToken = await chooseAccount(PROVIDER_GOOGLE);
    return {isSuccess: idToken !== null, idToken};
  },
};
