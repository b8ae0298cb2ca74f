import {StackActions} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {logEvent, logScreenViewEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {useUnitAnalytics} from '@/curriculum/lessonStart';
import {useIsRecommendedLesson} from '@/curriculum/useIsRecommendedLesson';
import {ImageAssets} from '@/images/imageAssets';
import {GAME_TYPES} from '@/lib/gameTypes';
import {padUnitId} from '@/lib/unitIds';
import {navigationRef} from '@/navigation/navigationRef';
import {DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurriculumForLanguage} from '@/store/selectors/curriculum';
import {selectUniqueCourseEligibility} from '@/store/selectors/languages';
import {selectNativeLanguageCode, selectTargetLanguage} from '@/store/slices/auth';
import {
  updateIsFirstLessonStarted,
  updateIsShowWelcomeModal,
  updateIsStartFirstLesson,
} from '@/store/slices/localSettings';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';
import {VUText} from '@/ui/typography/VUText';

const FIRST_LESSON = '01';

const selectFirstUnit = (state: RootState): string | undefined =>
  selectCurriculumForLanguage(state, selectNativeLanguageCode(state), selectTargetLanguage(state))
    ?.levels[0]?.units[0];

/** Greets a new learner and leads into the first lesson; there is no other way on. */
export function Welcome() {
  const text = useText();
  const {common} = useTheme().colors;
  const {isReady, start} = useFirstLesson();

  return (
    <ModalBase isOpen animationPreset="slide" statusBarTranslucent>
      <VUSafeContainerView ignoreBottomPadding enableHorizontalPadding testID="Welcome">
        <View style={{flex: 1, justifyContent: 'center', gap: spacing.lg}}>
          <TitleCentered
            title={text('txt_welcome_title')}
            titleVariant="heading.h3"
            testID="Welcome.Title"
          />
          <ImageBase
            source={ImageAssets.IMAGE_WELCOME}
            alt="welcome illustration"
            testID="Welcome.Image"
            resizeMode="contain"
            style={{width: '100%', flexShrink: 1, height: 280}}
          />
          <VUText
            variant="body.lg.default"
            color={common[700]}
            style={{textAlign: 'center'}}
            testID="Welcome.Description"
          >
            {text('txt_welcome_desc')}
          </VUText>
        </View>
        <BottomNavMain
          buttonBottomPadding={spacing.sm}
          primary={{
            text: text('btn_continue'),
            testID: 'Welcome.ContinueButton',
            onPress: start,
            disabled: !isReady,
            disabledLook: 'pale',
          }}
        />
      </VUSafeContainerView>
    </ModalBase>
  );
}

function useFirstLesson() {
  const dispatch = useAppDispatch();
  const unit = useAppSelector(selectFirstUnit);
  const isUniqueCourse = useAppSelector(selectUniqueCourseEligibility);
  const {isRecommended, isResolved} = useIsRecommendedLesson({
    unit: unit ?? '',
    lesson: FIRST_LESSON,
    gameType: GAME_TYPES.LESSON,
  });
  const unitAnalytics = useUnitAnalytics(unit ?? '', {recommended: isRecommended});

  const leaveMounted = useEffectEvent(() =>
    leaveOnboardingBreadcrumb('Onboarding: Welcome screen mounted', {
      isEligibleUniqueCourse: isUniqueCourse,
      isModal: true,
    }),
  );
  useEffect(() => {
    leaveMounted();
    dispatch(logScreenViewEvent('welcome_to_vantu'));
  }, [dispatch]);

  // The progress may be read once more, and that must not swallow a tap.
  const [wasResolved, setWasResolved] = useState(isResolved);
  if (isResolved && !wasResolved) setWasResolved(true);
  const isReady = !!unit && wasResolved;
  const hasStarted = useRef(false);
  const start = () => {
    // The second tap of a quick pair still meets the button, and would open a second lesson.
    if (!isReady || hasStarted.current) return;
    hasStarted.current = true;
    leaveOnboardingBreadcrumb('Onboarding: Welcome Continue pressed', {
      isEligibleUniqueCourse: isUniqueCourse,
    });
    dispatch(updateIsShowWelcomeModal(false));
    dispatch(updateIsStartFirstLesson(true));
    updateUserProperties({
      current_lesson: 1,
      current_lesson_status: 'started',
      current_unit: 1,
      first_lesson_status: 'started',
    });
    dispatch(updateIsFirstLessonStarted(true));
    dispatch(
      logEvent(AnalyticsEventName.LESSON_START, {
        is_unique_course: isUniqueCourse,
        lesson_id: 1,
        lesson_type: GAME_TYPES.LESSON,
        ...unitAnalytics,
      }),
    );
    navigationRef.dispatch(
      StackActions.push(DOWNLOAD_SCREEN, {
        isLessonRelated: true,
        lesson: FIRST_LESSON,
        recommended: isRecommended,
        // The content on the device is filed under two digits.
        unit: padUnitId(unit),
      }),
    );
  };
  return {isReady, start};
}
