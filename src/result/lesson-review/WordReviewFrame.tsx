import type {ReactNode} from 'react';
import {type ImageSourcePropType, ScrollView, View} from 'react-native';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';
import {ReviewButtonBar} from './ReviewButtonBar';

type WordReviewFrameProps = {
  testID: string;
  title: string;
  description: string;
  /** Over the title. */
  picture: ReactNode;
  onPressContinue: () => void;
  children: ReactNode;
};

/** A review that counts each word once. */
export function WordReviewFrame({
  testID,
  title,
  description,
  picture,
  onPressContinue,
  children,
}: WordReviewFrameProps) {
  return (
    <VUSafeContainerView testID={testID} style={{paddingBottom: 0}}>
      <ScrollView
        style={{flex: 1}}
        contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: spacing.md}}
      >
        <View style={{alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.md}}>
          {picture}
          <TitleCentered title={title} description={description} />
        </View>
        {children}
      </ScrollView>
      <ReviewButtonBar testID={`${testID}.ContinueButton`} onPressContinue={onPressContinue} />
    </VUSafeContainerView>
  );
}

export function ReviewIllustration({source, alt}: {source: ImageSourcePropType; alt: string}) {
  return (
    <ImageBase
      source={source}
      alt={alt}
      resizeMode="contain"
      style={{width: 286, maxWidth: '100%', height: 128}}
    />
  );
}
