import type {ReactNode} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonBase} from '@/ui/buttons/ButtonBase';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {icon, spacing} from '@/ui/theme/tokens';
import {BottomStrip} from './BottomStrip';

export type GrammarNavigationProps = {
  firstPage: boolean;
  /** The last page is shown. */
  lessonCompleted: boolean;
  previousSlide: () => void;
  nextSlide: () => void;
  /** The page dots, drawn by the caller. */
  generateDotViews?: () => ReactNode;
  buttonText: string;
};

/** Turns the pages of a grammar lesson. */
export function GrammarNavigation({
  firstPage,
  lessonCompleted,
  previousSlide,
  nextSlide,
  generateDotViews,
  buttonText,
}: GrammarNavigationProps) {
  return (
    <BottomStrip
      style={{
        height: 48,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingHorizontal: spacing.sm,
      }}
    >
      {generateDotViews ? (
        <View
          style={{
            position: 'absolute',
            left: 0,
            right: 0,
            flexDirection: 'row',
            justifyContent: 'center',
            pointerEvents: 'none',
          }}
        >
          {generateDotViews()}
        </View>
      ) : null}
      <PressableBase
        testID="GrammarNavigation.Previous"
        accessibilityRole="button"
        accessibilityLabel="left arrow"
        accessibilityState={{disabled: firstPage}}
        isFullWidth={false}
        onPress={firstPage ? undefined : previousSlide}
        style={{paddingHorizontal: spacing.sm, opacity: firstPage ? 0.25 : 1}}
      >
        <ImageBase
          source={ImageAssets.ICON_ARROW_RIGHT}
          alt="left arrow"
          style={{width: icon.md, height: icon.md, transform: [{scaleX: -1}]}}
        />
      </PressableBase>
      {lessonCompleted ? (
        <ButtonBase
          variant="main"
          testID="GrammarNavigation.Done"
          onPress={nextSlide}
          style={{minHeight: 40, paddingVertical: spacing.xs}}
        >
          {buttonText}
        </ButtonBase>
      ) : (
        <PressableBase
          testID="GrammarNavigation.Next"
          accessibilityRole="button"
          accessibilityLabel="right arrow"
          isFullWidth={false}
          onPress={nextSlide}
          style={{paddingHorizontal: spacing.sm}}
        >
          <ImageBase
            source={ImageAssets.ICON_ARROW_RIGHT}
            alt="right arrow"
            style={{width: icon.md, height: icon.md}}
          />
        </PressableBase>
      )}
    </BottomStrip>
  );
}
