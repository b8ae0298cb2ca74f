/*
 * Shows the end screen of a workout: a title, an animation, the banana points and a button to
 * share. Each of the three parts takes its place from a position in entrance, which the caller
 * starts and moves. The caller also says when the button to go on may appear, so this component
 * holds no state of its own.
 */
import {View} from 'react-native';
import Animated from 'react-native-reanimated';
import {VANTU_ZULI_LESSON_COMPLETE} from '@/images/animations';
import {ImageAssets} from '@/images/imageAssets';
import type {useResultEntranceAnimation} from '@/result/flow/useResultEntranceAnimation';
import {ResultStatsList} from '@/result/scene/ResultStatsList';
import {useDrop} from '@/result/scene/useDrop';
import {shareMessageOnActivity} from '@/result/shareMessageOnActivity';
import {LottiePlayer} from '@/ui/animation/LottiePlayer';
import {IconButtonCircleStroke} from '@/ui/buttons/IconButtonCircleStroke';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {StepFrame} from './StepFrame';

type GrammarGymCompleteProps = {
  /**
   * At 0 the list of stats is left out, while the share button below it stays.
   */
  bananaPoints: number;
  /**
   * Typed from the hook that makes the positions, so a change of their names there shows up here
   * as a type error.
   */
  entrance: ReturnType<typeof useResultEntranceAnimation>['positions'];
  /** The parts have come to rest. */
  isContinueVisible: boolean;
  /**
   * Can't be called from here before isContinueVisible is true, because until then the frame gets
   * null in place of a button.
   */
  onContinue: () => void;
};

/** The reward. */
export function GrammarGymComplete({
  bananaPoints,
  entrance,
  isContinueVisible,
  onContinue,
}: GrammarGymCompleteProps) {
  const text = useText();
  const {common} = useTheme().colors;
  // Each part has its own position, so they can come in one after the other. The stats and the
  // share button share one wrapper and move together.
  const titleDrop = useDrop(entrance.titleYPosition);
  const animationDrop = useDrop(entrance.animationYPosition);
  const statsDrop = useDrop(entrance.yellowContainerYPosition);
  return (
    <StepFrame
      isCentered
      primary={
        isContinueVisible
          ? {
              text: text('btn_continue'),
              testID: 'GrammarGym.Complete.Continue',
              onPress: onContinue,
            }
          : null
      }
    >
      <Animated.View style={titleDrop}>
        <VUText
          testID="GrammarGym.Complete.Title"
          variant="heading.h3"
          color={common[700]}
          style={{textAlign: 'center'}}
        >
          {text('txt_grammar_gym_complete')}
        </VUText>
      </Animated.View>
      <Animated.View style={[{width: '82%', aspectRatio: 156 / 121}, animationDrop]}>
        <LottiePlayer autoPlay source={VANTU_ZULI_LESSON_COMPLETE} style={{flex: 1}} />
      </Animated.View>
      <Animated.View style={[{width: '100%', alignItems: 'center', gap: spacing.md}, statsDrop]}>
        {bananaPoints > 0 ? (
          <View testID="GrammarGym.Complete.BananaPoints" style={{width: '100%'}}>
            <ResultStatsList bananaPoints={bananaPoints} />
          </View>
        ) : null}
        <IconButtonCircleStroke
          testID="GrammarGym.Complete.Share"
          image={ImageAssets.BUTTON_SHARE}
          label={text('btn_share')}
          onPress={() =>
            void shareMessageOnActivity(text('message_on_share'), text('txt_share_copied'))
          }
        />
      </Animated.View>
    </StepFrame>
  );
}
