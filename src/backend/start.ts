import {configureNetwork} from '@/platform/network/networkMonitor';
import {exposeToConsole} from './consoleHandle';
import {errorReporter} from './errors/errorReporter';
import {configureErrorReporting, type ReportState} from './errors/reportMetadata';
import {probeUrl} from './probe';
import {configureDocumentChanges, type DocumentChangeSettings} from './sdk/documentChanges';
import {configureMissedNews} from './sdk/missedNews';

/** Tells the backend's clients what stands above them. Call it before the first screen. */
export function startBackend({
  readState,
  documentChanges,
  readAll,
  spareProbeUrls,
}: {
  readState: () => ReportState;
  documentChanges: DocumentChangeSettings;
  /** Brings all that the backend has of the learner. */
  readAll: () => Promise<void>;
  /** Asked when the backend does not answer. */
  spareProbeUrls: () => readonly string[];
}) {
  errorReporter.start();
  configureNetwork({probeUrls: () => [probeUrl(), ...spareProbeUrls()]});
  configureErrorReporting({readState});
  configureDocumentChanges(documentChanges);
  configureMissedNews(readAll);
  exposeToConsole();
}
