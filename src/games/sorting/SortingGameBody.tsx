import {useLayoutEffect, useRef, useState} from 'react';
import {ActivityIndicator, ScrollView, View} from 'react-native';
import type {SortingTile} from '@/content/game-content/sortingTiles';
import {FEEDBACK_ROOM} from '@/exercise/answers/feedbackLooks';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {GamesSorting} from './GamesSorting';
import {GamesSortingOptions} from './GamesSortingOptions';
import {createGliders} from './gliders';
import {type AnswerBox, getTileKey} from './sortingRules';

type SortingGameBodyProps = {
  boxes: readonly AnswerBox[];
  bank: readonly SortingTile[];
  expectedWords: readonly string[];
  isTranscriptMode: boolean;
  isRightToLeft: boolean;
  isChecked: boolean;
  onPlace: (tile: SortingTile) => void;
  onTakeBack: (place: number) => void;
};

/** The answer and the words to build it from. Tiles fly between the two. */
export function SortingGameBody({
  boxes,
  bank,
  expectedWords,
  isTranscriptMode,
  isRightToLeft,
  isChecked,
  onPlace,
  onTakeBack,
}: SortingGameBodyProps) {
  const {neutralsLight, brand} = useTheme().colors;
  const text = useText();
  const ground = useRef<View>(null);
  const [gliders] = useState(createGliders);
  const isStill = useReduceMotion();
  const [answerHeight, setAnswerHeight] = useState(0);
  const [isBankOnTop, setIsBankOnTop] = useState(false);
  useLayoutEffect(() => {
    if (ground.current) gliders.settle(ground.current, isStill);
  });

  const textOf = ({translation, transcription}: SortingTile) =>
    (isTranscriptMode ? transcription : translation) ?? '';
  const placed = new Set(boxes.flatMap(({tile}) => (tile ? getTileKey(tile) : [])));

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{flex: 1}}
      contentContainerStyle={{
        paddingTop: spacing.md,
        paddingBottom: isChecked ? FEEDBACK_ROOM : spacing.md,
      }}
    >
      <View ref={ground} collapsable={false}>
        {/* What the whole answer will take, so that the words below never move. */}
        <GamesSorting
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          onLayout={({nativeEvent}) => setAnswerHeight(nativeEvent.layout.height)}
          style={{position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none'}}
        >
          {expectedWords.map((word, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a sentence may repeat a word
            <GamesSortingOptions key={place} name="" text={word} />
          ))}
        </GamesSorting>
        <GamesSorting
          role="group"
          aria-label={`${text('txt_exercise_feedback_answer')} ${placed.size}/${boxes.length}`}
          isRightToLeft={isRightToLeft}
          style={{minHeight: answerHeight, zIndex: isBankOnTop ? 0 : 1}}
        >
          {boxes.map(({tile, outcome, number}, place) => {
            const name = tile ? getTileKey(tile) : `place ${place}`;
            return (
              <GamesSortingOptions
                key={name}
                name={name}
                gliders={gliders}
                testID={`GamesSorting.Answer.GamesSortingOptions.${number}`}
                text={tile && textOf(tile)}
                outcome={outcome}
                onPress={() => {
                  setIsBankOnTop(true);
                  onTakeBack(place);
                }}
              />
            );
          })}
        </GamesSorting>
        <View
          style={{height: 1, marginVertical: spacing.md, backgroundColor: neutralsLight[200]}}
        />
        {bank.length ? (
          <GamesSorting
            role="group"
            aria-label={text('txt_chatbot_choose_answer')}
            style={{justifyContent: 'center', zIndex: isBankOnTop ? 1 : 0}}
          >
            {bank.map((tile, place) => {
              const name = getTileKey(tile);
              return (
                <GamesSortingOptions
                  key={name}
                  name={name}
                  gliders={gliders}
                  testID={`GamesSorting.Option.GamesSortingOptions.${place + 1}`}
                  text={textOf(tile)}
                  isHidden={placed.has(name)}
                  onPress={() => {
                    setIsBankOnTop(false);
                    onPlace(tile);
                  }}
                />
              );
            })}
          </GamesSorting>
        ) : (
          <ActivityIndicator size="large" color={brand[500]} />
        )}
      </View>
    </ScrollView>
  );
}
