import {type StyleProp, View, type ViewStyle} from 'react-native';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {ImageAssets} from '@/images/imageAssets';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {SkipTick} from '../SkipTick';

type ConversationHeaderProps = {
  labels: {listenText?: string; playText?: string; formalityTitle?: string};
  /** The learner only listens. */
  isModeAnimation?: boolean;
  customTopTextLabel?: string;
  isTranslationButtonVisible?: boolean;
  isTranslationEnabled?: boolean;
  setIsTranslationEnabled?: (change: (isEnabled: boolean) => boolean) => void;
  /** For automated runs. */
  onFinishCurrentGame?: () => void;
  customStyle?: StyleProp<ViewStyle>;
};

/** What to do with the dialogue, and the switch of its translations. */
export function ConversationHeader({
  labels: {listenText, playText, formalityTitle},
  isModeAnimation = false,
  customTopTextLabel,
  isTranslationButtonVisible = true,
  isTranslationEnabled = false,
  setIsTranslationEnabled,
  onFinishCurrentGame,
  customStyle,
}: ConversationHeaderProps) {
  const {common} = useTheme().colors;
  const title = customTopTextLabel || (isModeAnimation ? listenText : playText);
  const translationIcon = isTranslationEnabled
    ? ImageAssets.TRANSLATION_ICON
    : ImageAssets.TRANSLATION_SLASH;
  return (
    <View style={[{width: '100%'}, customStyle]}>
      <GameTitleControls
        title={title ?? ''}
        trailingIcon={isTranslationButtonVisible ? translationIcon : undefined}
        trailingLabel="Translation"
        onClickTrailingIcon={() => setIsTranslationEnabled?.(isEnabled => !isEnabled)}
      />
      {isModeAnimation ? null : <SkipTick onPress={onFinishCurrentGame} />}
      {formalityTitle ? (
        <VUText variant="caption.default" color={common[700]}>
          {formalityTitle}
        </VUText>
      ) : null}
    </View>
  );
}
