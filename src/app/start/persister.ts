import {BugTracker} from '@/backend/errors/bugTracker';
import {addLeaveListener} from '@/platform/app/appState';
import {createTreeStorage} from '@/platform/storage/treeStorage';
import {keepAzureKeys, loadAzureKeys} from '@/store/persistence/azureKeysVault';
import {migrations} from '@/store/persistence/migrations';
import {startPersister} from '@/store/persistence/startPersister';
import {transforms} from '@/store/persistence/transforms';
import {rootStorage} from '@/store/rootStorage';
import {store} from '@/store/store';

// Loads the reports only when there is one: reading the device waits for nothing.
const reportError = (error: unknown) => BugTracker.notify(error);

/** Importing this module starts it; the store itself stays usable where there is no device, as in tests. */
export const persister = startPersister(store, {
  storage: rootStorage,
  setAside: values => createTreeStorage('rootSetAside').write(values, false),
  loadSecrets: loadAzureKeys,
  migrations,
  transforms,
  // A course fills these two with megabytes, one unit at a time.
  split: {contentData: 2, scriptContent: 2},
  // The first screen shows none of these, and they are most of what is stored.
  later: ['chatbot', 'contentData', 'saveToFavorite'],
  skip: ['ui'],
  // Nobody withholds anything from a learner without an organisation.
  nullable: ['offlineContent.restrictedUnits', 'chatbot.restrictedChatbotUnits'],
  onError: reportError,
});

persister.subscribe(() => keepAzureKeys(store, reportError));
addLeaveListener(persister.flush);
