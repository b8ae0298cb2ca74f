import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import Animated, {FadeInDown, useSharedValue} from 'react-native-reanimated';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {selectSpecificUnitImage} from '@/content/selectors/unitContent';
import type {SoundPlaying} from '@/exercise/contract';
import {useFlashcardSounds} from '@/games/flashcard/useFlashcardSounds';
import {useWordPicture} from '@/games/useWordPicture';
import {ImageAssets} from '@/images/imageAssets';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguageName} from '@/store/selectors/languages';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {FlashcardFlipActions} from './FlashcardFlipActions';
import {FlashcardIconButtonLarge} from './FlashcardIconButtonLarge';
import {FlipCardFlip} from './FlipCardFlip';
import type {FlashcardCard} from './flashcardDeck';

const CARD_HEIGHT = 360;
const PICTURE_SIDE = 100;

type GamesFlashcardFlipProps = {
  wordAsset: FlashcardCard;
  unit: string;
  isUniqueCourse: boolean;
  onPressNext: () => void;
};

/** One card: its meaning in front, the word with its sound behind. */
export function GamesFlashcardFlip({
  wordAsset: {id, original, transcript, translatedAsset},
  unit,
  isUniqueCourse,
  onPressNext,
}: GamesFlashcardFlipProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common} = useTheme().colors;
  const language = useAppSelector(selectTargetLanguageName);
  const picture = useAppSelector(state => selectSpecificUnitImage(state, unit, isUniqueCourse)[id]);
  const pictureSource = useWordPicture(picture, isUniqueCourse);
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);

  const isFlipped = useSharedValue(false);
  const [isAlreadyFlipped, setIsAlreadyFlipped] = useState(false);
  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  const {playSound} = useFlashcardSounds({wordId: id, sentenceId: '', setSoundPlaying});

  function flip() {
    setIsAlreadyFlipped(true);
    if (!isFlipped.get()) void playSound(id);
    isFlipped.set(!isFlipped.get());
  }

  function advance() {
    if (!isAlreadyFlipped) {
      const skipped = {lesson_type: GAME_TYPES.FLASHCARD_REVIEW, unit_id: Number(unit)};
      dispatch(logEvent(AnalyticsEventName.SKIP, skipped));
    }
    onPressNext();
  }

  return (
    <View style={{flex: 1}}>
      <ScrollView
        style={{flex: 1}}
        contentContainerStyle={{
          flexGrow: 1,
          justifyContent: 'center',
          gap: spacing.md,
          padding: spacing.md,
        }}
        showsVerticalScrollIndicator={false}
      >
        <VUText variant="label.md" color={common[700]} accessibilityRole="header">
          {text('txt_flashcard_exercise_question', language)}
        </VUText>
        <Animated.View entering={FadeInDown.duration(200)}>
          <FlipCardFlip
            isFlipped={isFlipped}
            cardStyle={{height: CARD_HEIGHT}}
            onPress={flip}
            RegularContent={
              <>
                <ImageBase
                  source={pictureSource}
                  alt={`flashcard for ${translatedAsset}`}
                  resizeMode="contain"
                  style={{width: PICTURE_SIDE, height: PICTURE_SIDE}}
                />
                <VUText
                  variant="target.lg.default"
                  color={common[700]}
                  style={{textAlign: 'center'}}
                >
                  {translatedAsset}
                </VUText>
              </>
            }
            FlippedContent={
              isAlreadyFlipped ? (
                <>
                  <FlashcardIconButtonLarge
                    image={
                      soundPlaying ? ImageAssets.SOUND_WHITE_ACTIVE : ImageAssets.ICON_SOUND_NEW
                    }
                    status={soundPlaying ? 'active' : 'idle'}
                    onPress={() => {
                      if (isFlipped.get()) void playSound(id);
                    }}
                  />
                  <View style={{alignItems: 'center'}}>
                    <VUText
                      variant="target.lg.default"
                      color={common[700]}
                      style={{textAlign: 'center'}}
                    >
                      {original}
                    </VUText>
                    {isTranscriptOn && transcript ? (
                      <VUText
                        variant="body.lg.default"
                        color={common[550]}
                        style={{textAlign: 'center'}}
                      >
                        {transcript}
                      </VUText>
                    ) : null}
                  </View>
                </>
              ) : null
            }
          />
        </Animated.View>
      </ScrollView>
      <FlashcardFlipActions
        isAlreadyFlipped={isAlreadyFlipped}
        onPressShowAnswer={flip}
        onPressAdvance={advance}
      />
    </View>
  );
}
