import {localCloudUrl} from '@/platform/localCloud';
import {settings} from '@/platform/settings';
import {getCurrentReleaseStage} from '../releaseStage';

export type Environment = 'test' | 'production';

export const SERVICE_PLACEHOLDER = '{{service-name}}';

export const TEST_PROJECT_NUMBER = settings.services.testProjectNumber;
export const PRODUCTION_PROJECT_NUMBER = settings.services.productionProjectNumber;
export const REGION = settings.services.region;

/** Only the published app works on real learners' data. */
export const currentEnvironment = (): Environment =>
  getCurrentReleaseStage() === 'production' ? 'production' : 'test';

/** Each service has a host of its own; without deployment settings they stand in the local cloud. */
export function getBaseUrl(environment: Environment): string {
  const projectNumber =
    environment === 'production' ? PRODUCTION_PROJECT_NUMBER : TEST_PROJECT_NUMBER;
  return projectNumber
    ? `https://${SERVICE_PLACEHOLDER}-${projectNumber}.${REGION}.run.app`
    : localCloudUrl(SERVICE_PLACEHOLDER);
}
