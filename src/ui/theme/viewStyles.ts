/*
 * Gives components a record of ready layout styles, built from the theme's colours and the fixed
 * spacings and radii. It reads the theme through a hook, so it must be called under the rules of
 * hooks, from a component or another hook.
 */
import type {ViewStyle} from 'react-native';
import {useTheme} from './theme';
import {radius, spacing} from './tokens';

/** Layout styles that many screens share. The streak card picks its entry by the streak's variant. */
export function useViewStyles() {
  const {background, brand, common} = useTheme().colors;
  // Shared by the three streak entries: a change here reaches them all, while the completed one
  // replaces just the background.
  const streakCard = {
    backgroundColor: background[50],
    borderRadius: radius.md,
    padding: spacing.md,
  };
  // `satisfies` checks the entries as view styles and keeps their names for callers. Where an
  // entry sets both, the narrower key wins: `footerBar` has a padding of 16 but 4 at the top.
  return {
    baseView: {alignItems: 'center', justifyContent: 'center', borderRadius: radius.base},
    inputContainer: {
      borderWidth: 1,
      borderColor: background[100],
      borderRadius: radius.md,
      marginHorizontal: spacing.base,
    },
    listItem: {
      borderWidth: 1,
      borderColor: background[100],
      marginHorizontal: spacing.sm,
      marginVertical: spacing.xs,
    },
    listeningIcon: {alignItems: 'center', justifyContent: 'center'},
    sortingGameDefault: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      width: '100%',
      minHeight: 65,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    speakingGamePercentage: {borderRadius: radius.sm},
    vocabularyBoxDefault: {
      backgroundColor: common[50],
      borderWidth: 2,
      borderColor: background[100],
      alignItems: 'flex-start',
      maxWidth: '100%',
      padding: spacing.base,
    },
    containerTitleStyle: {paddingVertical: 0},
    streakUnstarted: streakCard,
    streakStartedIncomplete: streakCard,
    streakStartedComplete: {...streakCard, backgroundColor: brand[500]},
    footerBar: {
      backgroundColor: common[50],
      borderTopWidth: 1,
      borderTopColor: background[100],
      borderRadius: 0,
      padding: spacing.md,
      paddingTop: spacing.xs,
      width: '100%',
    },
  } satisfies Record<string, ViewStyle>;
}
