import {memo} from 'react';
import {View} from 'react-native';
import {selectGenderNeutralLanguages} from '@/config/remote/selectors';
import {SoundButton} from '@/exercise/card/SoundButton';
import {ImageAssets} from '@/images/imageAssets';
import {isIOS} from '@/platform/platformConstant';
import {useAppSelector} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {LTR_DIRECTION, useContentDirection} from '../conversation/contentDirection';

type GamesChatAnswerProps = {
  label: string;
  transcript?: string | null;
  translation?: string;
  formality: string;
  gender: string;
  isSelected: boolean;
  /** An answer is heard slowly. */
  isSlowSound: boolean;
  onPress: () => void;
  onPlayPress: () => void;
  onSlowPlayPress: () => void;
};

/** Named like the buttons that do the same. */
const SOUND_ACTIONS = [
  {name: 'play', label: 'sound'},
  {name: 'playSlowly', label: 'slow speech'},
];

/** A reply that the learner may give. */
export const GamesChatAnswer = memo(function GamesChatAnswer({
  label,
  transcript,
  translation,
  formality,
  gender,
  isSelected,
  isSlowSound,
  onPress,
  onPlayPress,
  onSlowPlayPress,
}: GamesChatAnswerProps) {
  const {common, neutralsLight, secondary} = useTheme().colors;
  const target = useContentDirection('target');
  const native = useContentDirection('native');
  const language = useAppSelector(selectTargetLanguage);
  const isGenderNeutral = useAppSelector(selectGenderNeutralLanguages).includes(language);
  const isHeard = isSelected && !isSlowSound;
  const isHeardSlowly = isSelected && isSlowSound;
  return (
    <PressableBase
      testID="GamesChatAnswer.AnswerRow"
      accessibilityRole="radio"
      aria-checked={isSelected}
      // VoiceOver finds no buttons within the row.
      accessibilityActions={isIOS ? SOUND_ACTIONS : undefined}
      onAccessibilityAction={({nativeEvent}) =>
        nativeEvent.actionName === 'play' ? onPlayPress() : onSlowPlayPress()
      }
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.sm,
        paddingHorizontal: spacing.base,
        borderWidth: 2,
        borderRadius: radius.base,
        borderColor: isSelected ? secondary[500] : neutralsLight[200],
        backgroundColor: common[50],
      }}
    >
      <View style={{flex: 1}}>
        <VUText variant="body.md.default" color={common[700]} style={target.text}>
          {label}
        </VUText>
        {transcript ? (
          <VUText variant="body.sm.default" color={common[700]} style={LTR_DIRECTION.text}>
            {transcript}
          </VUText>
        ) : null}
        {translation ? (
          <VUText variant="body.sm.default" color={common[550]} style={native.text}>
            {translation}
          </VUText>
        ) : null}
        <View style={{flexDirection: 'row', gap: spacing.xs, marginTop: spacing.xs}}>
          <Tag text={formality} />
          {isGenderNeutral ? null : <Tag text={gender} />}
        </View>
      </View>
      <View>
        <SoundButton
          testID="GamesChatAnswer.PlayButton"
          alt="sound"
          image={isHeard ? ImageAssets.ICON_SOUND_CIRCLE : ImageAssets.ICON_SOUND_NEW}
          isBlue={isHeard}
          onPress={onPlayPress}
          style={{
            height: icon.xl,
            borderRadius: 0,
            borderTopLeftRadius: radius.lg,
            borderTopRightRadius: radius.lg,
            zIndex: isHeard ? 1 : 0,
          }}
        />
        <SoundButton
          testID="GamesChatAnswer.slowPlayButton"
          alt="slow speech"
          image={isHeardSlowly ? ImageAssets.SNAIL_ICON_ACTIVE : ImageAssets.SNAIL_ICON_NEW}
          isBlue={isHeardSlowly}
          onPress={onSlowPlayPress}
          style={{
            height: icon.xl,
            marginTop: -2,
            borderRadius: 0,
            borderBottomLeftRadius: radius.lg,
            borderBottomRightRadius: radius.lg,
            zIndex: isHeardSlowly ? 1 : 0,
          }}
        />
      </View>
    </PressableBase>
  );
});

function Tag({text}: {text: string}) {
  const {blueDark, blueLight} = useTheme().colors;
  return (
    <View
      style={{
        paddingHorizontal: spacing.sm,
        paddingVertical: 2,
        borderRadius: radius.sm,
        backgroundColor: blueLight[100],
      }}
    >
      <VUText variant="caption.emphasized" color={blueDark[600]}>
        {text}
      </VUText>
    </View>
  );
}
