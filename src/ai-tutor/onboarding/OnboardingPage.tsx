/*
 * Gives the onboarding pages their common frame: a top bar with a way back, a scrolling middle and
 * a button fixed at the foot. `Explanation` and `Illustration` are building blocks for the middle,
 * and the frame's scroll area is laid out so that an explanation can centre itself in it. No state
 * is kept here; labels, handlers and the disabled flag come from the page.
 */
import type {ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import {BottomStrip} from '@/exercise/frame/BottomStrip';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** A page with one way on, at its foot. */
export function OnboardingPage({
  testID,
  onBack,
  button,
  children,
}: {
  testID: string;
  onBack: () => void;
  button: {text: string; onPress: () => void; testID: string; disabled?: boolean; icon?: ReactNode};
  children: ReactNode;
}) {
  // The text becomes the button's child and the icon its `endIcon`; the rest is passed on by name,
  // so those fields must match the props of `ButtonLarge`.
  const {text, icon, ...press} = button;
  // `flexGrow: 1` stretches short content to the full height, while longer content can still
  // scroll. The strip stands outside the scroll view, so the button stays in reach.
  return (
    <View style={{flex: 1}}>
      <TopAppBar
        testID={testID}
        leadingImage={ImageAssets.NEW_ICON_ARROW_LEFT}
        onBackBtnPress={onBack}
      />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          flexGrow: 1,
          paddingHorizontal: spacing.lg,
          paddingBottom: spacing.lg,
        }}
      >
        {children}
      </ScrollView>
      <BottomStrip style={{paddingHorizontal: spacing.lg, paddingVertical: spacing.base}}>
        <ButtonLarge labelVariant="label.lg" {...press} endIcon={icon}>
          {text}
        </ButtonLarge>
      </BottomStrip>
    </View>
  );
}

/** A picture, a title and what it means, in the middle of the page. */
export function Explanation({
  picture,
  title,
  badge,
  paragraphs,
}: {
  picture: ReactNode;
  title: string;
  badge?: ReactNode;
  /**
   * The texts serve as React keys, so two equal paragraphs on a page would clash.
   */
  paragraphs: string[];
}) {
  const {common} = useTheme().colors;
  // `flex: 1` centres the content only if the parent has height to give, as the page's scroll area
  // does.
  return (
    <View style={{flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md}}>
      {picture}
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          alignItems: 'center',
          justifyContent: 'center',
          gap: spacing.sm,
          marginTop: spacing.sm,
        }}
      >
        <VUText
          variant="title.lg"
          color={common[700]}
          accessibilityRole="header"
          style={{textAlign: 'center', flexShrink: 1}}
        >
          {title}
        </VUText>
        {badge}
      </View>
      {paragraphs.map(paragraph => (
        <VUText
          key={paragraph}
          variant="body.md.default"
          color={common[550]}
          style={{textAlign: 'center'}}
        >
          {paragraph}
        </VUText>
      ))}
    </View>
  );
}

export function Illustration({
  source,
  alt,
  borderRadius,
}: {
  source: number;
  alt: string;
  borderRadius?: number;
}) {
  // The whole picture is fitted into the square: one of 400 by 200 is drawn 200 by 100, with space
  // above and below.
  return (
    <ImageBase
      source={source}
      alt={alt}
      resizeMode="contain"
      style={{width: 200, height: 200, borderRadius}}
    />
  );
}
