import {createAction, createReducer} from '@reduxjs/toolkit';
import {LOAD_ALL_REMOTE_CONFIG_ONCE} from '../actionTypes';
import {REMOTE_CONFIG_DEFAULTS, type RemoteConfigs} from '../defaults/remoteConfigDefaults';

export type ConfigsState = {remoteConfigs: RemoteConfigs};

export const REMOTE_CONFIGS_INITIAL_STATE: ConfigsState = {remoteConfigs: REMOTE_CONFIG_DEFAULTS};

/** Replaces the whole map: a key that the new one lacks is gone. */
export const updateRemoteConfig = createAction<RemoteConfigs>(LOAD_ALL_REMOTE_CONFIG_ONCE);

export const remoteConfigsReducer = createReducer(REMOTE_CONFIGS_INITIAL_STATE, on => {
  on.addCase(updateRemoteConfig, (_state, {payload}) => ({remoteConfigs: payload}));
});
