import {type ImageStyle, type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {useAppSelector} from '@/store/hooks';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VocabularyText} from './VocabularyText';

export type VocabularyRowOverrides = {
  content?: StyleProp<ViewStyle>;
  audioIcon?: StyleProp<ImageStyle>;
  label?: StyleProp<TextStyle>;
  translation?: StyleProp<TextStyle>;
};

type ListVocabularyReviewProps = {
  original: string | string[];
  transcript?: string | null;
  translate?: string;
  /** Without it there is no row. */
  name: string | string[];
  isWord?: boolean;
  isConversation?: boolean;
  /** Selected while its sound plays. */
  variant?: 'default' | 'selected';
  onPress?: () => void;
  unit?: string;
  lesson?: string;
  isHideTypeIcon?: boolean;
  overrides?: VocabularyRowOverrides;
};

/** A word or sentence that speaks when it is tapped. */
export function ListVocabularyReview({
  original,
  transcript,
  translate,
  name,
  isWord = false,
  isConversation = false,
  variant = 'default',
  onPress,
  unit,
  lesson,
  isHideTypeIcon = false,
  overrides,
}: ListVocabularyReviewProps) {
  const {blueLight, neutralsLight} = useTheme().colors;
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  if (!name.length) return null;
  const isSelected = variant === 'selected';
  // The words of a sentence may be buttons themselves, and those cannot stand in another one.
  const isButton = !isConversation && typeof original === 'string';
  return (
    <PressableBase
      testID="ListVocabularyReview.Pressable"
      hasButtons={typeof original !== 'string'}
      accessibilityRole={isButton ? 'button' : undefined}
      onPress={isConversation ? undefined : onPress}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          gap: spacing.sm,
          marginVertical: spacing.xs,
          paddingHorizontal: spacing.sm,
          borderRadius: radius.sm,
          backgroundColor: neutralsLight[isSelected ? 100 : 50],
        },
        isConversation && {opacity: 1},
        overrides?.content,
      ]}
    >
      {isHideTypeIcon ? null : <TypeIcon isConversation={isConversation} isWord={isWord} />}
      <View style={{flex: 1}}>
        <VocabularyText
          label={original}
          labelStyle={overrides?.label}
          transcript={(isTranscriptOn && transcript) || ''}
          translation={translate}
          translationStyle={overrides?.translation}
          unit={unit}
          lesson={lesson}
        />
      </View>
      {isConversation ? null : (
        <ImageBase
          source={ImageAssets.SOUND_SETTING}
          alt="Sound settings"
          style={[
            {width: icon.md, height: icon.md},
            overrides?.audioIcon,
            isSelected && {tintColor: blueLight[700]},
          ]}
        />
      )}
    </PressableBase>
  );
}

function TypeIcon({isConversation, isWord}: {isConversation: boolean; isWord: boolean}) {
  const [source, alt] = isConversation
    ? [ImageAssets.ICON_CONVERSATION, 'Conversation icon']
    : isWord
      ? [ImageAssets.ICON_WORD, 'Word icon']
      : [ImageAssets.ICON_SENTENCE, 'Sentence icon'];
  return <ImageBase source={source} alt={alt} style={{width: icon.sm, height: icon.sm}} />;
}
