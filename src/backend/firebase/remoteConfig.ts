/*
 * Chooses the remote config when the module loads: the native Firebase service if the settings
 * name a project, otherwise the local one with the same methods.
 */
import {fetchAndActivate, getAll, getRemoteConfig} from '@react-native-firebase/remote-config';
import {once} from '@/lib/once';
import {settings} from '@/platform/settings';
import {remoteConfig as localRemoteConfig, type RemoteConfigService} from './localRemoteConfig';

const handle = once(() => getRemoteConfig());

const nativeRemoteConfig: RemoteConfigService = {
  get: handle,
  fetchAndActivate: () => fetchAndActivate(handle()),
  getAll: () => getAll(handle()),
  async setConfigSettings({fetchTimeMillis, minimumFetchIntervalMillis}) {
    const remoteConfig = handle();
    // The settings are replaced as a whole, so a value that the caller leaves out is filled in
    // from the current ones.
    remoteConfig.settings = {
      fetchTimeoutMillis: fetchTimeMillis ?? remoteConfig.settings.fetchTimeoutMillis,
      minimumFetchIntervalMillis:
        minimumFetchIntervalMillis ?? remoteConfig.settings.minimumFetchIntervalMillis,
    };
  },
};

export const remoteConfig = settings.firebase ? nativeRemoteConfig : localRemoteConfig;
