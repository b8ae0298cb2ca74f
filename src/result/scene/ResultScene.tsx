import {ScrollView, View} from 'react-native';
import Animated, {type SharedValue} from 'react-native-reanimated';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';
import {
  ResultScreenBottomSection,
  type ResultScreenBottomSectionProps,
} from './ResultScreenBottomSection';
import {
  ResultScreenMiddleSection,
  type ResultScreenMiddleSectionProps,
} from './ResultScreenMiddleSection';
import {useDrop} from './useDrop';

export type ResultSceneProps = ResultScreenMiddleSectionProps &
  Omit<ResultScreenBottomSectionProps, 'shareMessageOnActivity'> & {
    title: string | null;
    titleYPosition: SharedValue<number>;
    onShare: () => void;
  };

/** What the learner has earned, and the way on. */
export function ResultScene({title, titleYPosition, onShare, ...rest}: ResultSceneProps) {
  return (
    <View style={{flex: 1, width: '100%'}}>
      <ScrollView
        style={{flex: 1}}
        contentContainerStyle={{
          flexGrow: 1,
          justifyContent: 'center',
          paddingHorizontal: spacing.md,
          paddingVertical: spacing.xs,
        }}
      >
        <ResultScreenTopSection title={title} titleYPosition={titleYPosition} />
        <ResultScreenMiddleSection {...rest} />
      </ScrollView>
      <ResultScreenBottomSection {...rest} shareMessageOnActivity={onShare} />
    </View>
  );
}

function ResultScreenTopSection({
  title,
  titleYPosition,
}: Pick<ResultSceneProps, 'title' | 'titleYPosition'>) {
  const drop = useDrop(titleYPosition);
  if (!title) return null;
  return (
    <Animated.View style={drop}>
      <TitleCentered title={title} titleVariant="heading.h3" />
    </Animated.View>
  );
}
