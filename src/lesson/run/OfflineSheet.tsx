import {namedImages} from '@/images/namedImages';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';

/** Tells that something in the lesson needs the internet. The lesson goes on underneath. */
export function OfflineSheet() {
  const dispatch = useAppDispatch();
  const text = useText();
  const isShown = useAppSelector(uiSelectors.selectIsShowOfflineLearningModal);
  if (!isShown) return null;
  const close = () => dispatch(uiActions.setIsShowOfflineLearningModal(false));
  return (
    <LearnBottomSheetOptions
      variant="feature_not_available_offline"
      title={text('txt_internet_required')}
      content={text('txt_internet_required_desc')}
      primaryBtnText={text('btn_close')}
      onPress={close}
      onClose={close}
    >
      <ImageBase
        source={namedImages.ICON_OFFLINE}
        alt=""
        resizeMode="contain"
        style={{alignSelf: 'center', width: 120, height: 120}}
      />
    </LearnBottomSheetOptions>
  );
}
