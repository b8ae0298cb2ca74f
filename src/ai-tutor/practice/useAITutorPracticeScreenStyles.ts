/*
 * Builds the style sheet for the practice screen from three live sources: the theme's colours, the
 * safe-area insets and the window size. It is a hook and so has to be called while rendering; each
 * call gives a new sheet, which is how a turned device or a changed theme reaches the screen.
 * Full-area layers share one absolute fill, and the two footers that reach the bottom edge share
 * one bottom padding.
 */
import {StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useWindowSize} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

/** Of the practice screen and everything on it. */
export function useAITutorPracticeScreenStyles() {
  const {background, blueLight, common, secondary} = useTheme().colors;
  const insets = useSafeAreaInsets();
  const {height, width} = useWindowSize();
  // The side of a square that follows the width alone: a window 400 wide gives 340, whatever its
  // height.
  const zuliSide = 0.85 * width;
  // `as const` keeps 'absolute' a literal; widened to string, it would no longer fit the style
  // types where it is spread below.
  const fill = {position: 'absolute', top: 0, right: 0, bottom: 0, left: 0} as const;
  const centred = {alignItems: 'center', justifyContent: 'center'} as const;
  // On iOS a fixed padding is used and the inset is left out. Elsewhere the inset is added to a
  // small gap, so the footer keeps some room even where the inset is 0.
  const footerBottom = isIOS ? spacing.xl : insets.bottom + spacing.sm;
  // With a window 400 wide, `sceneImage` is 424 wide and starts at -12, so 12 stick out on each
  // side. In a scene 600 high it is 630 high and reaches 18 below the edge. `overflow: 'hidden'`
  // on `scene` cuts these margins off, so the two styles belong together.
  return StyleSheet.create({
    container: {...fill, zIndex: 10, backgroundColor: common[50]},
    scene: {flex: 1, overflow: 'hidden', backgroundColor: blueLight[100]},
    // A little larger than the scene: its blurred edges stay outside.
    sceneImage: {position: 'absolute', top: -12, left: -12, width: width + 24, height: '105%'},
    zuliArea: {...fill, ...centred, paddingBottom: spacing.lg},
    zuli: {width: zuliSide, height: zuliSide},
    sceneContent: {...fill, justifyContent: 'flex-end', paddingBottom: spacing.md},
    subtitle: {
      flexGrow: 0,
      maxHeight: 0.26 * height,
      marginHorizontal: spacing.md,
      borderRadius: radius.lg,
      backgroundColor: common[50],
      boxShadow: '0 4px 16px rgba(61, 80, 92, 0.16)',
    },
    subtitleContent: {paddingHorizontal: spacing.md, paddingVertical: spacing.base},
    subtitleLine: {textAlign: 'center'},
    secondary: {color: secondary[500]},
    translation: {fontStyle: 'italic', color: common[550]},
    statusPill: {
      alignSelf: 'center',
      marginTop: spacing.sm,
      marginHorizontal: spacing.md,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: radius.lg,
      backgroundColor: common[50],
    },
    sttError: {textAlign: 'center'},
    historyButton: {
      position: 'absolute',
      top: spacing.md,
      right: spacing.md,
      width: icon.xl,
      height: icon.xl,
      padding: 0,
      paddingHorizontal: 0,
      paddingVertical: 0,
      ...centred,
    },
    historyIcon: {width: icon.lg, height: icon.lg},
    footer: {padding: spacing.md, paddingBottom: footerBottom},
    footerInput: {paddingHorizontal: spacing.base, paddingVertical: spacing.sm},
    footerInputDocked: {
      paddingHorizontal: spacing.base,
      paddingTop: spacing.sm,
      paddingBottom: footerBottom,
    },
    buttons: {gap: spacing.sm},
    bottomBar: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-evenly',
      paddingVertical: spacing.sm,
      borderWidth: 1,
      borderColor: background[100],
      borderRadius: radius.xl,
      backgroundColor: common[50],
    },
    roundButton: {width: icon.xxl, height: icon.xxl, borderRadius: radius.round, ...centred},
    activeButton: {
      width: icon.xxl,
      height: icon.xxl,
      borderRadius: radius.base,
      backgroundColor: common[700],
      ...centred,
    },
    icon: {width: icon.xxl, height: icon.xxl},
    activeIcon: {width: icon.md, height: icon.md},
    micButton: {
      width: icon.xxxl,
      height: icon.xxxl,
      borderWidth: 2,
      borderColor: background[100],
      borderRadius: radius.lg,
      ...centred,
    },
    micListening: {borderColor: secondary[500], backgroundColor: secondary[50]},
    micIcon: {width: icon.xxxl, height: icon.xxxl},
  });
}
