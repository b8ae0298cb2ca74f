import {useAppDispatch} from '@/store/hooks';
import {downloadAllUnits} from '@/store/slices/offlineMode';
import {uiActions} from '@/store/slices/ui';
import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';

/** The download of a whole course did not fit. */
export function InsufficientStorageSheet() {
  const dispatch = useAppDispatch();
  const text = useText();
  const close = () => dispatch(uiActions.setIsShowInsufficientStorageModal(false));
  return (
    <LearnBottomSheetOptions
      variant="basic"
      title={text('txt_insufficient_storage')}
      content={text('txt_insufficient_storage_desc')}
      primaryBtnText={text('btt_retry')}
      secondaryBtnText={text('btn_cancel')}
      onPress={() => {
        dispatch(downloadAllUnits(true));
        close();
      }}
      onClose={close}
    />
  );
}
