import type {BottomTabNavigationOptions} from '@react-navigation/bottom-tabs';
import {type ComponentProps, useEffect} from 'react';
import {PixelRatio} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {AITutorRoute, preloadAITutorRoute} from '@/ai-tutor/AITutorRoute';
import {
  useAITutorEntryPoint,
  useAITutorEntryPointLabelProperties,
} from '@/ai-tutor/useAITutorEntryPoint';
import {logEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {whenIdle} from '@/lib/whenIdle';
import {isIOS} from '@/platform/platformConstant';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectIsShowTutorNewBadge, updateIsShowTutorNewBadge} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';
import {NavigationBarButton} from '@/ui/navigation/NavigationBarButton';
import {tabBarButton} from '@/ui/navigation/tabBarButton';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

/** An icon with the margin above it. */
const ICON_ROOM = 48;
const LABEL_HEIGHT = 18;

type ButtonProps = ComponentProps<typeof NavigationBarButton>;

/** What the app's tab bar and that of a unit have in common. Test ids begin with `testID`. */
export function useTabBar({
  testID,
  hasStateLabelWeight,
  endsTutorBadge = false,
}: {
  testID: string;
  /** The tutor is no longer new once she was visited from here. */
  endsTutorBadge?: boolean;
} & Pick<ButtonProps, 'hasStateLabelWeight'>) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  const buttonRoom = ICON_ROOM + LABEL_HEIGHT * PixelRatio.getFontScale();
  const {isTutorTabActive} = useAITutorEntryPoint();
  const tutorProperties = useAITutorEntryPointLabelProperties();
  const hasNewTutorBadge = useAppSelector(selectIsShowTutorNewBadge);
  useEffect(() => {
    if (tutorProperties) updateUserProperties(tutorProperties);
  }, [tutorProperties]);

  useEffect(() => {
    if (isTutorTabActive) return whenIdle(preloadAITutorRoute);
  }, [isTutorTabActive]);

  const logTab = (click_source: string, userProperties?: Record<string, unknown>) =>
    dispatch(logEvent(AnalyticsEventName.HOME, {click_source}, userProperties));

  const tabOptions = (
    name: string,
    label: string,
    renderButton: (isFocused: boolean) => Partial<ButtonProps>,
  ): BottomTabNavigationOptions => ({
    tabBarAccessibilityLabel: label,
    tabBarButton: tabBarButton(isFocused => (
      <NavigationBarButton
        state={isFocused ? 'active' : 'idle'}
        label={label}
        hasStateLabelWeight={hasStateLabelWeight}
        testID={`${testID}.${name}`}
        {...renderButton(isFocused)}
      />
    )),
  });

  return {
    logTab,
    tabOptions,
    tutorProperties,
    screenOptions: {
      headerShown: false,
      tabBarShowLabel: false,
      tabBarStyle: {
        height: Math.max(isIOS ? 100 : 80, buttonRoom + bottom),
        backgroundColor: common[50],
      },
      tabBarItemStyle: {height: 48, marginHorizontal: spacing.xs, marginVertical: spacing.md},
    } satisfies BottomTabNavigationOptions,
    learnOptions: tabOptions('LearnTab', text('footer_txt_learn'), isFocused => ({
      iconImage: isFocused ? ImageAssets.LEARN_ACTIVE_ICON : ImageAssets.LEARN_ICON,
    })),
    /** Undefined where the tutor has no tab. */
    tutorTab: isTutorTabActive
      ? {
          component: AITutorRoute,
          options: tabOptions('AiTutorTab', text('txt_tutor'), isFocused => ({
            iconImage: isFocused ? ImageAssets.DIALOGUE_ACTIVE_ICON : ImageAssets.DIALOGUE_ICON,
            badgeText: text('lesson_overview_txt_new') || undefined,
            ...(hasNewTutorBadge && !isFocused && {state: 'badge'}),
          })),
          listeners: {
            focus() {
              dispatch(uiActions.setIsAITutorActive(true));
              logTab('ai_tutor_tab', tutorProperties);
              if (hasNewTutorBadge && endsTutorBadge) dispatch(updateIsShowTutorNewBadge(false));
            },
            blur: () => dispatch(uiActions.setIsAITutorActive(false)),
          },
        }
      : undefined,
  };
}
