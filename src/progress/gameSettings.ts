import type {AppThunk} from '@/store/rootReducer';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {writeToBackend} from './backendWrite';

// Each takes effect at once; the backend hears of it when it can.

export const toggleTranscript =
  (isOn: boolean): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setIsTranscriptOn(isOn));
    dispatch(writeToBackend(({settings}) => settings.updateIsTranscriptEnabled(isOn)));
  };

export const updateSoundEffect =
  (isOn: boolean): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setIsEffectEnabled(isOn));
    dispatch(writeToBackend(({settings}) => settings.updateIsEffectEnabled(isOn)));
  };

export const toggleAutoPlaySound =
  (isOn: boolean): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setIsSoundAutoPlayOn(isOn));
    dispatch(writeToBackend(({settings}) => settings.updateIsSoundAutoPlayOn(isOn)));
  };

export const updateVoiceSpeedAction =
  (speed: number): AppThunk =>
  dispatch => {
    dispatch(userPreferenceActions.setVoiceSpeed(speed));
    if (speed !== 0) dispatch(writeToBackend(({settings}) => settings.updateVoiceSpeed(speed)));
  };
