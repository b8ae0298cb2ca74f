import {View} from 'react-native';
import {usePlanCourseName} from '@/onboarding/plan/usePlanCourseName';
import {useLabels} from '@/ui/texts/useLabels';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import {getSlideId} from '../storySlides';

import {StoryStatCard} from './StoryStatCard';
import {StorySummary} from './StorySummary';
import {getStatCardText, isStatCardSlide} from './slideTexts';

type StorySlideProps = {slideIndex: number; stats: VantuWrappedStats};

export function StorySlide({slideIndex, stats}: StorySlideProps) {
  const labels = useLabels();
  const courseName = usePlanCourseName();
  const slide = getSlideId(slideIndex);
  if (isStatCardSlide(slide)) {
    return <StoryStatCard slide={slide} text={getStatCardText(slide, stats, labels, courseName)} />;
  }
  if (slide === 'summary') return <StorySummary {...{courseName, labels, stats}} />;
  return (
    <View
      accessible
      accessibilityLabel={labels.txt_vantuwrapped_2026}
      testID="VantuWrapped.Story.Intro"
      style={{flex: 1}}
    />
  );
}
