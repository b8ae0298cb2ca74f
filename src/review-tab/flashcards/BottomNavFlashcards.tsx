import {type ImageSourcePropType, View} from 'react-native';
import {BottomStrip} from '@/exercise/frame/BottomStrip';
import {ImageAssets} from '@/images/imageAssets';
import {MAX_SELECTED_FLASHCARD_UNITS} from '@/review/reviewAnalytics';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ListInset} from '@/ui/lists/ListInset';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

type BottomNavFlashcardsProps = {
  /** Of selected units. */
  number: number;
  maxTopics?: number;
  isShuffleEnabled?: boolean;
  onToggleShuffle: (isEnabled: boolean) => void;
  onStartExercise: () => void;
  testID?: string;
};

export function BottomNavFlashcards({
  number,
  maxTopics = MAX_SELECTED_FLASHCARD_UNITS,
  isShuffleEnabled = false,
  onToggleShuffle,
  onStartExercise,
  testID = 'BottomNavFlashcards',
}: BottomNavFlashcardsProps) {
  const text = useText();
  const {neutralsLight} = useTheme().colors;
  return (
    <BottomStrip style={{gap: spacing.base, padding: spacing.md}}>
      <InfoFlashcardsNav
        testID={`${testID}.Info`}
        label={text('txt_desc_flashcards_select_topics', maxTopics)}
        number={number}
        image={ImageAssets.IC_CARDS_OUTLINE}
      />
      <ListInset
        testID={`${testID}.Shuffle`}
        label={text('txt_shuffle_cards')}
        image={ImageAssets.IC_RANDOM_OUTLINE}
        isSwitch
        switchValue={isShuffleEnabled}
        onToggle={onToggleShuffle}
        backgroundColor={neutralsLight[100]}
        borderTopRadius={radius.md}
        borderBottomRadius={radius.md}
      />
      <ButtonLarge
        testID={`${testID}.StartExercise`}
        variant="primary"
        disabled={number === 0}
        onPress={onStartExercise}
      >
        {text('btn_start_exercise')}
      </ButtonLarge>
    </BottomStrip>
  );
}

export function InfoFlashcardsNav({
  label,
  number,
  image,
  testID,
}: {
  label: string;
  number: number;
  image: ImageSourcePropType;
  testID: string;
}) {
  const {common} = useTheme().colors;
  return (
    <View
      testID={testID}
      style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm, width: '100%'}}
    >
      <VUText variant="body.sm.default" color={common[550]} style={{flex: 1}}>
        {label}
      </VUText>
      <ImageBase source={image} alt="Selected topics" style={{width: icon.md, height: icon.md}} />
      <VUText variant="label.md" color={common[700]} testID={`${testID}.Number`}>
        {number}
      </VUText>
    </View>
  );
}
