import {View} from 'react-native';
import {VANTU_SURVEY} from '@/images/animations';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageName} from '@/store/selectors/languages';
import {selectChoices} from '@/store/slices/storage';
import {LottiePlayer} from '../animation/LottiePlayer';
import {fillPlaceholder} from '../texts/formatLabel';
import {useTheme} from '../theme/theme';
import {icon, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

type TopAppBarContextContentProps = {
  /** "%language%" and "%username%" stand for the learner's course and name. */
  title?: {text?: string; description?: string};
  px?: number;
  testID?: string;
  showRightImage?: boolean;
};

/** The question above the answers of a survey. */
export function TopAppBarContextContent({
  title,
  px = 0,
  testID,
  showRightImage = true,
}: TopAppBarContextContentProps) {
  const {common} = useTheme().colors;
  const language = useAppSelector(selectTargetLanguageName);
  const {name} = useAppSelector(selectChoices);
  const question = fillPlaceholder(
    fillPlaceholder(title?.text, '%language%', language),
    '%username%',
    name,
  );
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        width: '100%',
        paddingHorizontal: px,
        paddingVertical: spacing.sm,
        marginBottom: spacing.md,
      }}
    >
      <View style={{flex: 1}}>
        <VUText variant="label.lg" color={common[700]} testID={testID} accessibilityRole="header">
          {question}
        </VUText>
        {title?.description ? (
          <VUText
            variant="body.md.default"
            color={common[550]}
            testID="SurveyScreen.QuestionDescription"
            style={{paddingTop: spacing.xs}}
          >
            {title.description}
          </VUText>
        ) : null}
      </View>
      {showRightImage ? (
        <View style={{paddingLeft: spacing.md}}>
          <LottiePlayer
            source={VANTU_SURVEY}
            autoPlay
            loop
            testID="SurveyScreen.MonkeyAnimation"
            style={{width: icon.xxxl, height: icon.xxxl}}
          />
        </View>
      ) : null}
    </View>
  );
}
