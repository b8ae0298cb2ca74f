import {useFocusEffect} from '@react-navigation/native';
import type {
  NativeStackNavigationProp,
  NativeStackScreenProps,
} from '@react-navigation/native-stack';
import {useCallback, useRef, useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {setRestrictedContents} from '@/account/restrictedContents';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {selectRestrictedChatbotUnits} from '@/content/dialogue-trainer/selectors';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {courseSelectedRoute} from '@/navigation/courseSelectedRoute';
import {DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import type {AuthRoutes, CourseSelectorRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectIsDownloadCompleted} from '@/store/selectors/downloads';
import {isCourseMissing, selectNativeLanguageData} from '@/store/selectors/languages';
import {selectCurrentUserData, selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {getIsAppInChina, updateIsTargetLanguageExists} from '@/store/slices/localSettings';
import {offlineContentSelectors} from '@/store/slices/offlineContent';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {CourseSelectorLayout} from './CourseSelectorLayout';
import {LanguageSelector} from './LanguageSelector';
import {getLanguagePickerContinue, isSameCourseTap} from './pickerRules';
import {type ChosenCourse, selectCourse} from './selectCourse';
import {useOnlineChoice} from './useOnlineChoice';

type Props = NativeStackScreenProps<CourseSelectorRoutes, 'course'>;

/**
 * "Choose your course": the first step of a new learner, and later the way to another course. A
 * choice takes effect at once and stays on the screen; "Continue" goes on.
 */
export function LanguagePicker({navigation, route}: Props) {
  const text = useText();
  const {common} = useTheme().colors;
  const sourceScreen = route.params?.source_screen ?? '';
  const isOnboarding = sourceScreen === ScreenNames.ONBOARDING_SCREEN;
  const {isUserLoggedIn} = useAppSelector(selectCurrentUserData);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const courses = useAppSelector(selectLanguageCourses);
  const nativeLanguage = useAppSelector(selectNativeLanguageData)?.langCode ?? '';
  const [openedWith] = useState({nativeLanguage, targetLanguage});
  const isTargetLanguageInvalid = isCourseMissing(targetLanguage, courses);

  const [isSheetOpen, setSheetOpen] = useState(false);
  const {isSelecting, pending, setPending, onCoursePress, onLanguageSelection} = useSelection({
    sourceScreen,
    isOnboarding,
    isTargetLanguageInvalid,
  });
  const handleNavigation = useContinue({navigation, sourceScreen, isOnboarding});

  useDisableAndroidBackPress(isTargetLanguageInvalid);
  useFocusReports(sourceScreen);

  return (
    <VUSafeContainerView testID="CourseSelector" ignoreBottomPadding>
      <NavigationBar
        testID="CourseSelector.NavigationBar"
        backgroundColor={common[50]}
        title={text('chooseCourse_txt_title')}
        leftIcon={ImageAssets.NEW_ICON_ARROW_LEFT}
        onBackButtonPress={() => navigation.goBack()}
        isHideBackButton={isUserLoggedIn && isTargetLanguageInvalid}
        isHidePoints
        isProfileIconHidden
      />
      <CourseSelectorLayout
        isOnboarding={isOnboarding}
        onPress={() => setSheetOpen(true)}
        onCourseItemPress={onCoursePress}
      />
      <ContinueButton
        state={getLanguagePickerContinue({
          isOnboarding,
          isTargetLanguageInvalid,
          isLoadingLanguageChange: isSelecting,
          targetLanguage,
          nativeLanguage,
          openedWith,
        })}
        onPress={handleNavigation}
      />
      <LanguageSelector isOpen={isSheetOpen} setIsOpen={setSheetOpen} />
      <BottomSheetOptions
        variant="basic"
        testID="CourseSelector.Warning"
        isOpen={!!pending}
        onClose={() => setPending(null)}
        title={text('txt_change_language_warning')}
        content={text('txt_change_language_warning_desc')}
        primaryBtnText={text('btn_continue')}
        secondaryBtnText={text('loading_txt_cancel')}
        onPrimaryBtnPress={() => {
          if (pending) onLanguageSelection(pending);
          setPending(null);
        }}
      />
    </VUSafeContainerView>
  );
}

/** Nobody gets away without a course. */
const useDisableAndroidBackPress = (disabled: boolean) =>
  useHardwareBackHandler(undefined, disabled);

function useSelection({
  sourceScreen,
  isOnboarding,
  isTargetLanguageInvalid,
}: {
  sourceScreen: string;
  isOnboarding: boolean;
  isTargetLanguageInvalid: boolean;
}) {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const ifOnline = useOnlineChoice();
  const [isSelecting, setSelecting] = useState(false);
  // Set before anything is drawn, so that a second tap can't start a second change.
  const isRunning = useRef(false);
  /** Waits for the learner's word: the change would delete a course that is on the device. */
  const [pending, setPending] = useState<ChosenCourse | null>(null);

  const onLanguageSelection = async (course: ChosenCourse) => {
    if (isRunning.current) return;
    isRunning.current = true;
    setSelecting(true);
    try {
      await dispatch(selectCourse(course, sourceScreen));
    } finally {
      isRunning.current = false;
      setSelecting(false);
    }
  };

  const onCoursePress = (course: ChosenCourse) => {
    if (isRunning.current) return;
    const state = getState();
    const targetLanguage = selectTargetLanguage(state);
    const {langCode} = course;
    if (isSameCourseTap({langCode, targetLanguage, isOnboarding, isTargetLanguageInvalid})) return;
    ifOnline(() => {
      if (selectIsDownloadCompleted(state)) setPending(course);
      else void onLanguageSelection(course);
    });
  };

  return {isSelecting, pending, setPending, onCoursePress, onLanguageSelection};
}

function useContinue({
  navigation,
  sourceScreen,
  isOnboarding,
}: {
  navigation: Props['navigation'];
  sourceScreen: string;
  isOnboarding: boolean;
}) {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();

  return () => {
    const state = getState();
    const {uid, isAnonymous, isUserLoggedIn} = selectCurrentUserData(state);
    const restrictedUnits = offlineContentSelectors.selectRestrictedUnits(state) ?? [];
    const restrictedChatbotUnits = selectRestrictedChatbotUnits(state);
    const isAppInChina = getIsAppInChina(state);
    leaveOnboardingBreadcrumb('Onboarding: LanguagePicker Continue pressed', {
      isAnonymous,
      isAppInChina,
      isUserLoggedIn,
      restrictedChatbotUnitsCount: restrictedChatbotUnits.length,
      restrictedUnitsCount: restrictedUnits.length,
      source_screen: sourceScreen,
      targetLanguage: selectTargetLanguage(state),
    });

    if (!isOnboarding) {
      dispatch(updateIsTargetLanguageExists(true));
      if (isUserLoggedIn) navigation.goBack();
      return;
    }
    if (isUserLoggedIn) {
      const isDue = restrictedUnits.length === 0 || restrictedChatbotUnits.length > 0;
      if (isDue && !isAnonymous) void dispatch(setRestrictedContents(uid));
      return;
    }
    const signedOutStack = navigation.getParent<NativeStackNavigationProp<AuthRoutes>>();
    if (isAppInChina) {
      signedOutStack?.replace(DOWNLOAD_SCREEN, {unit: '01'});
    } else {
      const {screen, params} = courseSelectedRoute();
      signedOutStack?.replace(screen, params);
    }
  };
}

function useFocusReports(sourceScreen: string): void {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  useFocusEffect(
    useCallback(() => {
      const state = getState();
      const native = selectNativeLanguageData(state);
      const {isAnonymous, isUserLoggedIn} = selectCurrentUserData(state);
      leaveOnboardingBreadcrumb('Onboarding: LanguagePicker (CourseSelector) mounted', {
        currentNativeLanguage: native?.lang ?? '',
        currentNativeLanguageKey: native?.langCode ?? '',
        isAnonymous,
        isAppInChina: getIsAppInChina(state),
        isUserLoggedIn,
        source_screen: sourceScreen,
        targetLanguage: selectTargetLanguage(state),
      });
      dispatch(logScreenViewEvent(ScreenNames.LANGUAGE_PICKER_SCREEN));
    }, [dispatch, getState, sourceScreen]),
  );
}

function ContinueButton({
  state,
  onPress,
}: {
  state: ReturnType<typeof getLanguagePickerContinue>;
  onPress: () => void;
}) {
  const text = useText();
  const {common, primary} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  const isLoading = state === 'loading';
  return (
    <View
      style={{
        position: 'absolute',
        right: 0,
        bottom: 0,
        left: 0,
        paddingTop: spacing.base,
        paddingHorizontal: spacing.md,
        paddingBottom: bottom + spacing.md,
        backgroundColor: common[50],
      }}
    >
      <ButtonLarge
        variant="main"
        testID="LearnWithVantuScreen.ContinueButton"
        accessibilityLabel={text('btn_continue')}
        accessibilityState={{busy: isLoading}}
        disabled={state !== 'enabled'}
        // Only for a moment: it keeps its own colour.
        style={isLoading && {backgroundColor: primary[500], opacity: 1}}
        onPress={onPress}
      >
        {isLoading ? (
          <ActivityIndicator color={common[50]} testID="LearnWithVantuScreen.ContinueLoading" />
        ) : (
          text('btn_continue')
        )}
      </ButtonLarge>
    </View>
  );
}
