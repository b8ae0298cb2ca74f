import {selectLsAppMigrationConfig} from '@/config/remote/selectors';
import {appVersion} from '@/platform/device/deviceInfo';
import {isIOS} from '@/platform/platformConstant';
import {getAppLanguage, isAppUniversal} from '@/store/edition';
import {useAppSelector} from '@/store/hooks';
import {resolveLsAppMigrationConfig} from './migrationConfig';

export function useMigrationModal(): {isVisible: boolean; retirementDate: string | null} {
  const {enabled, retirement_date} = resolveLsAppMigrationConfig(
    useAppSelector(selectLsAppMigrationConfig),
    {appId: getAppLanguage(), appVersion, platform: 'android'},
  );
  return {isVisible: enabled && !isIOS && !isAppUniversal(), retirementDate: retirement_date};
}
