import {configureNetwork} from '@/platform/network/networkMonitor';
import {exposeToConsole} from './consoleHandle';
import {errorReporter} from './errors/errorReporter';
import {configureErrorReporting, type ReportState} from './errors/reportMetadata';
import {probeUrl} from './probe';
import {configureDocumentChanges, type DocumentChangeSettings} from './sdk/documentChanges';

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
