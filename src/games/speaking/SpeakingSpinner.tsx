import {ActivityIndicator, StyleSheet} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useTheme} from '@/ui/theme/theme';

/** Covers the whole screen, so that nothing can be pressed, while a take is judged. */
export function SpeakingSpinner({
  isLoading = false,
  backgroundColor = 'rgba(0, 0, 0, 0.5)',
  testID = 'SpeakingSpinner',
}: {
  isLoading?: boolean;
  backgroundColor?: string;
  testID?: string;
}) {
  const {primary} = useTheme().colors;
  return (
    // Most answers come before the shade has grown dark. A window with a motion would end that first.
    <ModalBase isOpen={isLoading} statusBarTranslucent>
      <Animated.View
        testID={testID}
        entering={FadeIn.duration(250)}
        style={[styles.cover, {backgroundColor}]}
      >
        <ActivityIndicator size="large" color={primary[500]} accessibilityLabel="Loading" />
      </Animated.View>
    </ModalBase>
  );
}

const styles = StyleSheet.create({
  cover: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});
