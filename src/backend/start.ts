import {localCloudOrigin} from '@/platform/localCloud';
import {configureNetwork} from '@/platform/networkMonitor';
import {settings} from '@/platform/settings';
import {configureErrorReporting, type ReportState} from './errors/reportMetadata';
import {configureDocumentChanges, type DocumentChangeSettings} from './sdk/documentChanges';
import {getBaseUrl, SERVICE_PLACEHOLDER} from './sdk/endpoints';
import {SERVICE_NAMES} from './sdk/wire';

/** Tells the backend's clients what stands above them. Call it before the first screen. */
export function startBackend({
  readState,
  documentChanges,
}: {
  readState: () => ReportState;
  documentChanges: DocumentChangeSettings;
}) {
  configureNetwork({probeUrl: probeUrl()});
  configureErrorReporting({readState});
  configureDocumentChanges(documentChanges);
}

/** What has to answer for the internet to count as reachable: the app's own backend. */
function probeUrl(): string {
  return settings.services.testProjectNumber
    ? getBaseUrl('test').replace(SERVICE_PLACEHOLDER, SERVICE_NAMES.PROFILE)
    : `${localCloudOrigin()}/health`;
}
