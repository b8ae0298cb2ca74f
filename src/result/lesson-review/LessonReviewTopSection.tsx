import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';

export type LessonReviewTopSectionProps = {
  title: string;
  description: string;
  /** Crowns stand in place of the picture. */
  isLessonReviewWithAnimation?: boolean;
};

export function LessonReviewTopSection({
  title,
  description,
  isLessonReviewWithAnimation = false,
}: LessonReviewTopSectionProps) {
  return (
    <View style={{alignItems: 'center', gap: spacing.md, paddingBottom: spacing.md}}>
      {isLessonReviewWithAnimation ? null : (
        <ImageBase
          source={ImageAssets.LESSON_COMPLETED_PICTURE}
          alt="lesson review icon"
          resizeMode="contain"
          style={{width: '80%', height: 130}}
        />
      )}
      <TitleCentered title={title} description={description} />
    </View>
  );
}
