import {localCloudUrl} from '@/platform/localCloud';
import {settings} from '@/platform/settings';
import {getCurrentReleaseStage} from '../releaseStage';

export const SERVICE_PLACEHOLDER = '{{service-name}}';

/**
 * Each service has a host of its own; without deployment settings they stand in the local cloud.
 * Only the published app works on real learners' data.
 */
export function getBaseUrl(): string {
  const {productionProjectNumber, testProjectNumber, region} = settings.services;
  const projectNumber =
    getCurrentReleaseStage() === 'production' ? productionProjectNumber : testProjectNumber;
  return projectNumber
    ? `https://${SERVICE_PLACEHOLDER}-${projectNumber}.${region}.run.app`
    : localCloudUrl(SERVICE_PLACEHOLDER);
}
