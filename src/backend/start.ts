import {localCloudOrigin, localCloudUrl} from '@/platform/localCloud';
import {configureNetwork} from '@/platform/network/networkMonitor';
import {exposeToConsole} from './consoleHandle';
import {errorReporter} from './errors/errorReporter';
import {configureErrorReporting, type ReportState} from './errors/reportMetadata';
import {configureDocumentChanges, type DocumentChangeSettings} from './sdk/documentChanges';
import {getBaseUrl, SERVICE_PLACEHOLDER} from './sdk/endpoints';
import {SERVICE_NAMES} from './sdk/wire';

/** Tells the backend's clients what stands above them. Call it before the first screen. */
export function startBackend({
  readState,
  documentChanges,
  spareProbeUrls,
}: {
  readState: () => ReportState;
  documentChanges: DocumentChangeSettings;
  /** Asked when the backend does not answer. */
  spareProbeUrls: () => readonly string[];
}) {
  errorReporter.start();
  configureNetwork({probeUrls: () => [probeUrl(), ...spareProbeUrls()]});
  configureErrorReporting({readState});
  configureDocumentChanges(documentChanges);
  exposeToConsole();
}

/** What has to answer for the internet to count as reachable: the app's own backend. */
function probeUrl(): string {
  const services = getBaseUrl();
  return services === localCloudUrl(SERVICE_PLACEHOLDER)
    ? `${localCloudOrigin()}/health`
    : services.replace(SERVICE_PLACEHOLDER, SERVICE_NAMES.PROFILE);
}
