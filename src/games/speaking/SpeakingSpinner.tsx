import {ActivityIndicator, StyleSheet, View} from 'react-native';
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
    // Most answers come before the shade has grown dark.
    <ModalBase isOpen={isLoading} statusBarTranslucent animationPreset="fade">
      <View testID={testID} style={[styles.cover, {backgroundColor}]}>
        <ActivityIndicator size="large" color={primary[500]} accessibilityLabel="Loading" />
      </View>
    </ModalBase>
  );
}

const styles = StyleSheet.create({
  cover: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});
