import {ImageAssets} from '@/images/imageAssets';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {ImageBase} from '../pictures/ImageBase';
import {useText} from '../texts/useLabels';
import {spacing} from '../theme/tokens';
import {LearnBottomSheetOptions} from './LearnBottomSheetOptions';

/** Tells that what the learner wants needs the internet. Several screens show it by one flag. */
export function InternetRequiredSheet() {
  const text = useText();
  const dispatch = useAppDispatch();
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
        source={ImageAssets.ICON_OFFLINE}
        alt="offline"
        style={{marginBottom: spacing.lg}}
      />
    </LearnBottomSheetOptions>
  );
}
