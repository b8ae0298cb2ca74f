import {type ImageSourcePropType, View} from 'react-native';
import {IconButtonSmall} from '@/exercise/answers/IconButtonSmall';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useCountedText, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {GRAMMAR_GYM_DEFAULTS, type GrammarGymSection} from '../file/grammarGymFile';
import {getTimerToneColors} from '../timer/timerTone';
import {StepFrame} from './StepFrame';
import {WorkoutGameName} from './WorkoutGameName';

type GrammarGymStartProps = {
  /** The games of the workout. */
  sections: readonly GrammarGymSection[];
  isTimed: boolean;
  onStart: () => void;
  onClose: () => void;
};

/** What the workout holds, before the clock runs. */
export function GrammarGymStart({sections, isTimed, onStart, onClose}: GrammarGymStartProps) {
  const text = useText();
  const countedText = useCountedText();
  const {colors} = useTheme();
  const {common, info, neutralsLight, secondary, yellowDark} = colors;
  const calm = getTimerToneColors(colors, 'calm');
  return (
    <StepFrame
      isCentered
      header={
        <IconButtonSmall
          testID="GrammarGym.Start.Close"
          image={ImageAssets.NEW_ICON_CLOSE}
          alt={text('btn_close')}
          onPress={onClose}
        />
      }
      primary={{text: text('txt_start'), testID: 'GrammarGym.Start.Button', onPress: onStart}}
    >
      <ImageBase
        source={ImageAssets.IC_GRAMMAR_GYM_96}
        alt="grammar gym illustration"
        style={{width: 96, height: 96}}
      />
      <VUText variant="heading.h3" color={common[700]} style={{textAlign: 'center'}}>
        {text('txt_grammar_gym_title')}
      </VUText>
      <View
        style={{flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm}}
      >
        <Chip
          image={ImageAssets.ILLUSTRATION_LIVES_SM}
          alt="lives icon"
          text={text('txt_grammar_gym_lives_each', GRAMMAR_GYM_DEFAULTS.lives)}
          ink={yellowDark[600]}
          ground={info.opacity[380][12]}
        />
        {isTimed ? (
          <Chip
            testID="GrammarGym.Start.TimedRounds"
            image={ImageAssets.IC_TIME_OUTLINE_16}
            alt="time icon"
            text={countedText('txt_grammar_gym_timed_rounds', sections.length)}
            ink={calm.ink}
            tint={calm.ink}
            ground={calm.background}
          />
        ) : null}
      </View>
      <View style={{width: '100%', gap: spacing.sm}}>
        {sections.map((game, index) => (
          <View
            key={game.id}
            testID="GrammarGym.Start.Exercise"
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              gap: spacing.base,
              padding: spacing.base,
              borderWidth: 2,
              borderColor: neutralsLight[200],
              borderRadius: radius.md,
            }}
          >
            <View
              style={{
                width: icon.lg,
                height: icon.lg,
                alignItems: 'center',
                justifyContent: 'center',
                borderRadius: radius.round,
                backgroundColor: secondary[50],
              }}
            >
              <VUText variant="label.md" color={secondary[650]}>
                {index + 1}
              </VUText>
            </View>
            <WorkoutGameName game={game} />
          </View>
        ))}
      </View>
    </StepFrame>
  );
}

type ChipProps = {
  testID?: string;
  image: ImageSourcePropType;
  alt: string;
  tint?: string;
  text: string;
  ink: string;
  ground: string;
};

function Chip({testID, image, alt, tint, text, ink, ground}: ChipProps) {
  return (
    <View
      testID={testID}
      accessible
      accessibilityLabel={text}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: spacing.xs,
        paddingHorizontal: spacing.base,
        paddingVertical: spacing.xs,
        borderRadius: radius.round,
        backgroundColor: ground,
      }}
    >
      <ImageBase
        source={image}
        alt={alt}
        tintColor={tint}
        style={{width: icon.sm, height: icon.sm}}
      />
      <VUText variant="label.sm" color={ink}>
        {text}
      </VUText>
    </View>
  );
}
