import {type ReactNode, useEffect, useState} from 'react';
import {View} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {spacing} from '@/ui/theme/tokens';
import {CopyTextPopOver} from './CopyTextPopOver';
import {type CardVariant, useCardFrame} from './cardLooks';
import {GamesFlashcardAudio} from './GamesFlashcardAudio';
import {TextSource} from './TextSource';
import {TextTargetWordByWord} from './TextTargetWordByWord';
import {TextTranscription} from './TextTranscription';
import {useCopyPopOver} from './useCopyPopOver';

type CardLearnContentProps = {
  variant?: CardVariant;
  label?: string | string[];
  transcript?: string | null;
  translation?: string;
  isVolumeShown?: boolean;
  isSpeedShown?: boolean;
  isTop?: boolean;
  isBottom?: boolean;
  /** The card stands alone, not in a stack of boxes. */
  isSingleBox?: boolean;
  onPressFunctions?: {
    onContainerPress?: () => void;
    onPlayPress?: () => void;
    onSlowPlayPress?: () => void;
  };
  /** Anything while a sound of this card plays. */
  soundPlaying?: unknown;
  relatedTranscript?: string;
  relatedTranslate?: string;
  relatedOriginal?: string;
  unit?: string;
  lesson?: string;
  isReview?: boolean;
  isSortingGame?: boolean;
  isUsingNative?: boolean;
  testID?: string;
  /** In place of the texts. */
  contentSlot?: ReactNode;
  /** In place of the sound buttons. */
  trailingSlot?: ReactNode;
  isStatic?: boolean;
};

/** The box that shows what the learner works on. It plays nothing itself. */
export function CardLearnContent({
  variant = 'default',
  label = '',
  transcript,
  translation,
  isVolumeShown,
  isSpeedShown,
  isTop,
  isBottom,
  isSingleBox,
  onPressFunctions,
  soundPlaying,
  relatedTranscript,
  relatedTranslate,
  relatedOriginal,
  unit,
  lesson,
  isReview,
  isSortingGame = false,
  isUsingNative = true,
  testID = 'CardLearnContent',
  contentSlot,
  trailingSlot,
  isStatic = false,
}: CardLearnContentProps) {
  const [isSlowSound, setIsSlowSound] = useState(false);
  const {ref, open, popOverProps} = useCopyPopOver();
  const isSpacedLang = useAppSelector(state => selectTargetLanguageData(state).isSpacedLang);
  const frame = useCardFrame({
    variant,
    isTop,
    isBottom,
    isSingleBox,
    isReview,
    isVolumeShown,
  });
  const isDisabled = isSortingGame && !isUsingNative;
  const isSelected = variant === 'selected';
  const isPlaying = !!soundPlaying;
  useEffect(() => {
    if (!isPlaying && !isSelected) setIsSlowSound(false);
  }, [isPlaying, isSelected]);

  const cardTestID = `${testID}.pressable`;
  const look = {variant, isReview, isVolumeShown};
  const content = (
    <>
      {contentSlot ?? (
        <View style={{flex: 1, paddingRight: spacing.sm}}>
          <TextTargetWordByWord
            {...look}
            label={label}
            soundPlaying={soundPlaying}
            unit={unit}
            lesson={lesson}
            relatedOriginal={relatedOriginal}
          />
          {transcript ? (
            <TextTranscription
              {...look}
              transcript={transcript}
              relatedTranscript={relatedTranscript}
            />
          ) : null}
          {translation ? (
            <TextSource translation={translation} relatedTranslate={relatedTranslate} />
          ) : null}
        </View>
      )}
      {trailingSlot ??
        (isDisabled ? null : (
          <GamesFlashcardAudio
            onPressFunctions={onPressFunctions}
            soundPlaying={soundPlaying}
            isSelected={isSelected}
            isVolumeShown={isVolumeShown}
            isSpeedShown={isSpeedShown}
            isSlowSound={isSlowSound}
            setIsSlowSound={setIsSlowSound}
          />
        ))}
    </>
  );

  if (isStatic) {
    return (
      <View testID={cardTestID} style={frame}>
        {content}
      </View>
    );
  }
  const mainText = typeof label === 'string' ? label : label.join(isSpacedLang ? ' ' : '');
  return (
    <>
      <PressableBase
        ref={ref}
        testID={cardTestID}
        hasButtons
        disabled={isDisabled}
        onPress={onPressFunctions?.onContainerPress}
        onLongPress={() => void open()}
        style={[frame, isDisabled && {opacity: 1}]}
      >
        {content}
      </PressableBase>
      <CopyTextPopOver
        {...popOverProps}
        text={typeof transcript === 'string' ? `${mainText}\n${transcript}` : mainText}
      />
    </>
  );
}
