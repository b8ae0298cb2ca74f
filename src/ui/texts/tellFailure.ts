import {isConnectionLost} from '@/backend/connectivity';
import {showToast} from '@/platform/system/toast';
import type {AppThunk} from '@/store/rootReducer';
import {selectGlobalLabels} from '@/store/slices/global';
import {getLabel} from './getLabel';
import type {LabelKey} from './labels';

/** Tells by the text of the key that something failed. Without a connection that is what learners hear. */
export const tellFailure =
  (key: LabelKey): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const reason = (await isConnectionLost()) ? 'modal_txt_internet_offline' : key;
    showToast(getLabel(selectGlobalLabels(getState()), reason), 'long');
  };
