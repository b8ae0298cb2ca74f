import {ActivityIndicator, View} from 'react-native';
import {getWindowSize} from '@/platform/device/windowSize';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {ModalBase} from '../sheets/ModalBase';
import {useTheme} from '../theme/theme';

type LoadingSpinnerProps = {
  backgroundColor?: string;
  testID?: string;
  /** Shows the spinner whatever the app's own flags say. */
  isLoading?: boolean;
  /** Never in a window of its own. */
  inline?: boolean;
};

/** Covers the screen while something loads that the learner has to wait for. */
export function LoadingSpinner({
  backgroundColor = 'rgba(0, 0, 0, 0.5)',
  testID,
  isLoading = false,
  inline = false,
}: LoadingSpinnerProps) {
  const {primary} = useTheme().colors;
  const isShown = useAppSelector(uiSelectors.selectSpinnerVisible) || isLoading;
  const isModal = useAppSelector(uiSelectors.selectIsSpinningModal) || isLoading;
  if (!isShown) return null;

  const overlay = (
    <View
      testID={testID}
      style={{
        position: 'absolute',
        top: 0,
        left: 0,
        ...getWindowSize(),
        zIndex: 999,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor,
      }}
    >
      <ActivityIndicator size="large" color={primary[500]} accessibilityLabel="Loading" />
    </View>
  );
  return isModal && !inline ? (
    <ModalBase isOpen statusBarTranslucent>
      {overlay}
    </ModalBase>
  ) : (
    overlay
  );
}
