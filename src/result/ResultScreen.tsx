// PENDING: a plain stand-in.
import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {LivesMiniView} from '@/lesson/chrome/LivesMiniView';
import type {ResultScreenInput} from '@/lesson/resultInput';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

export function ResultScreen(result: ResultScreenInput) {
  const text = useText();
  const navigation = useNavigation();
  const {mode, mistakes, crowns, incorrectAnswers, handleCorrectMistakes, onRetry} = result;
  return (
    <VUSafeContainerView testID="ResultScreen">
      <View style={{flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm}}>
        <VUText variant="title.lg" testID="ResultScreen.Mode">
          {mode}
        </VUText>
        <LivesMiniView numberOfLives={crowns} />
        <VUText testID="ResultScreen.Mistakes">{mistakes}</VUText>
      </View>
      <View style={{padding: spacing.md, gap: spacing.sm}}>
        {incorrectAnswers.length ? (
          <ButtonLarge
            variant="tertiary"
            testID="ResultScreen.CorrectMistakes"
            onPress={handleCorrectMistakes}
          >
            Correct mistakes
          </ButtonLarge>
        ) : null}
        <ButtonLarge variant="tertiary" testID="ResultScreen.Retry" onPress={onRetry}>
          {text('btt_retry')}
        </ButtonLarge>
        <ButtonLarge testID="ResultScreen.Continue" onPress={() => navigation.goBack()}>
          {text('btn_continue')}
        </ButtonLarge>
      </View>
    </VUSafeContainerView>
  );
}
