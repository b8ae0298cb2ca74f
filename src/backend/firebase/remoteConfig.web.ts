export {remoteConfig} from './localRemoteConfig';
