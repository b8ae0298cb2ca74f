import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import type {SettingsService} from '@/backend/sdk/services/settings';
import type {AppThunk} from '@/store/rootReducer';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {userPreferenceActions} from '@/store/slices/userPreference';

// Each takes effect at once; the backend hears of it when it can.

export const toggleTranscript =
  (isOn: boolean): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setIsTranscriptOn(isOn));
    dispatch(send(settings => settings.updateIsTranscriptEnabled(isOn)));
  };

export const updateSoundEffect =
  (isOn: boolean): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setIsEffectEnabled(isOn));
    dispatch(send(settings => settings.updateIsEffectEnabled(isOn)));
  };

export const toggleAutoPlaySound =
  (isOn: boolean): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setIsSoundAutoPlayOn(isOn));
    dispatch(send(settings => settings.updateIsSoundAutoPlayOn(isOn)));
  };

export const updateVoiceSpeedAction =
  (speed: number): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setVoiceSpeed(speed));
    if (speed !== 0) dispatch(send(settings => settings.updateVoiceSpeed(speed)));
  };

const send =
  (write: (settings: SettingsService) => Promise<unknown>): AppThunk =>
  (_dispatch, getState) => {
    if (sdk && !getIsAppInChina(getState())) write(sdk.settings).catch(BugTracker.notify);
  };
