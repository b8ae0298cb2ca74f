/*
 * Draws the Learn tab entirely from what useCourseProgressionScreen returns, so state and
 * decisions live in that hook and this code only lays them out. A press on the path or its header
 * goes to a handler of the hook, which sets a value; a sheet below opens from that value, and its
 * buttons call further handlers that act and clear it. While the course loads, a spinner takes the
 * place of the path, but the navigation bar and the sheets stay mounted. The sheets are small
 * components that take just the fields they need, although most are handed the whole object.
 */
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import Animated, {FadeIn} from 'react-native-reanimated';
import type {LessonSelection} from '@/curriculum/tiles/tilePresses';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {PendingPushAskPrompt} from '@/notifications/ask/PendingPushAskPrompt';
import {ReminderConfirmationToast} from '@/notifications/ReminderConfirmationToast';
import {OnboardingChecklistFloat} from '@/onboarding/checklist/OnboardingChecklistFloat';
import {useAppSelector} from '@/store/hooks';
import {selectIsStreakRedDotShown} from '@/store/slices/localSettings';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ScreenSpinner} from '@/ui/feedback/ScreenSpinner';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {OneByOne} from '@/ui/OneByOne';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {VantuWrappedFloat} from '@/year-end-story/window/VantuWrappedFloat';
import {LevelJourneyView} from '../journey/LevelJourneyView';
import {CourseProgressionNoticeSheets} from './CourseProgressionNoticeSheets';
import {ModalLessonJourney} from './ModalLessonJourney';
import {ModalLevelSelection} from './ModalLevelSelection';
import {ModalSkipLesson} from './noticeBodies';
import {useCourseProgressionScreen} from './useCourseProgressionScreen';

/** The Learn tab: where the learner stands and what comes next. */
export function CourseProgressionScreen() {
  const {common, primary} = useTheme().colors;
  const isStreakRedDotShown = useAppSelector(selectIsStreakRedDotShown);
  // One flat object serves the path and all the sheets. It is spread whole into several of them,
  // so a field renamed in the hook must be renamed in their props too. The close handler for the
  // ghost notice is passed by itself because the notice sheets know it under another name.
  const screen = useCourseProgressionScreen();
  return (
    <VUSafeContainerView isTab>
      <NavigationBar
        testID="CourseProgression.NavigationBar"
        backgroundColor={common[50]}
        isHideBackButton
        isProfileIconHidden
        isBottomSectionVisible
        showLanguageSelector
        shouldAlignRightItems
        isStreakRedDotShown={isStreakRedDotShown}
      />
      {screen.isLoading ? (
        <View style={{flex: 1, alignItems: 'center', justifyContent: 'center'}}>
          <ScreenSpinner color={primary[500]} />
        </View>
      ) : (
        <LevelJourneyView
          displayUnits={screen.displayUnits}
          levelData={screen.levelData}
          selectedLevelIndex={screen.selectedLevelIndex}
          recommendedLessonId={screen.recommendedLessonId}
          noHighlightScrollTarget={screen.noHighlightScrollTarget}
          targetLanguage={screen.targetLanguage}
          onHeaderPress={screen.handleHeaderPress}
          onNextLevelPress={screen.handleNextLevelPress}
          onGhostInfoPress={screen.handleGhostInfoPress}
          scrollToUnitIndex={screen.deepLinkUnitIndex}
          onScrollToUnitDone={screen.onDeepLinkUnitScrolled}
          headerActions={
            <OneByOne>
              <OnboardingChecklistFloat />
              <VantuWrappedFloat />
            </OneByOne>
          }
        />
      )}
      {screen.isTutorStarting ? <TutorWait /> : null}
      <OneByOne>
        <LevelPicker {...screen} />
        <LessonConfirmation
          lesson={screen.selectedLesson}
          onConfirm={screen.onConfirmLesson}
          onDismiss={screen.onDismissLesson}
        />
        <SkipLessonQuestion {...screen} />
        <CourseProgressionNoticeSheets
          {...screen}
          onGhostInfoModalClose={screen.handleGhostInfoModalClose}
        />
        <ReminderConfirmationToast />
        <PendingPushAskPrompt />
      </OneByOne>
    </VUSafeContainerView>
  );
}

/** Lets touches through: whoever does not want to wait goes elsewhere. */
function TutorWait() {
  const text = useText();
  const {common, primary} = useTheme().colors;
  // The fade waits 200 ms, so a quick start shows no flicker: if the tutor is ready after 150 ms,
  // isTutorStarting turns false and this view is unmounted before it has become visible. It fills
  // the screen only to centre the spinner.
  return (
    <Animated.View
      entering={FadeIn.delay(200)}
      testID="CourseProgression.TutorWait"
      style={[
        StyleSheet.absoluteFill,
        {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
      ]}
    >
      <View
        style={{
          padding: spacing.lg,
          borderRadius: radius.lg,
          backgroundColor: common[50],
          boxShadow: '0 4px 16px rgba(61, 80, 92, 0.16)',
        }}
      >
        <ActivityIndicator
          size="large"
          color={primary[500]}
          accessibilityLabel={text('btn_loading')}
        />
      </View>
    </Animated.View>
  );
}

/**
 * Taken from the hook's return type, so the Pick lists below stop compiling when a field they name
 * is removed or renamed there.
 */
type Screen = ReturnType<typeof useCourseProgressionScreen>;

/**
 * Choosing a level does not close the sheet from here. handleLevelPress in the hook changes the
 * level first and then sets isLevelModalOpen to false, so a second close call in this component
 * would be superfluous.
 */
function LevelPicker({
  isLevelModalOpen,
  handleLevelPress,
  handleModalClose,
  levelData,
  selectedLevelId,
}: Pick<
  Screen,
  'isLevelModalOpen' | 'handleLevelPress' | 'handleModalClose' | 'levelData' | 'selectedLevelId'
>) {
  const text = useText();
  const {common} = useTheme().colors;
  // The sheet's own closing and the close button share handleModalClose. Both must reset
  // isLevelModalOpen, since the sheet is controlled by it, and neither touches the selected level.
  return (
    <VUBottomSheet
      isOpen={isLevelModalOpen}
      onClose={handleModalClose}
      scrollable
      testID="ModalLevelSelection.Container"
      contentStyle={{paddingHorizontal: spacing.md}}
      headerComponent={
        <View
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: spacing.sm,
            paddingHorizontal: spacing.md,
            paddingBottom: spacing.sm,
          }}
        >
          <PressableBase
            testID="ModalLevelSelection.CloseButton"
            accessibilityRole="button"
            accessibilityLabel="back button"
            isFullWidth={false}
            hitSlop={spacing.sm}
            onPress={handleModalClose}
          >
            <ImageBase
              source={ImageAssets.NEW_ICON_CLOSE}
              alt="back button"
              style={{width: icon.md, height: icon.md}}
            />
          </PressableBase>
          <VUText variant="title.sm" color={common[700]}>
            {text('txt_language_course')}
          </VUText>
        </View>
      }
    >
      <ModalLevelSelection
        selectedLevelId={selectedLevelId}
        handleLevelPress={handleLevelPress}
        levels={levelData}
      />
    </VUBottomSheet>
  );
}

/**
 * The lesson is both the open flag and the content of the sheet. There is no separate boolean that
 * could disagree with it, so clearing the lesson is what closes the sheet.
 */
function LessonConfirmation({
  lesson,
  onConfirm,
  onDismiss,
}: {
  /**
   * Null while no lesson has been chosen; the sheet is then closed and its body is empty.
   */
  lesson: LessonSelection | null;
  onConfirm: () => void;
  onDismiss: () => void;
}) {
  const text = useText();
  // The check for null also narrows the type, which is why lesson.isGhost can be read below
  // without another check. With 2 crowns the button offers a review; with 2 crowns on a ghost
  // lesson it says start, though the card still shows the progress; with 0 crowns it says start
  // and the card has no progress.
  const hasCrowns = !!lesson && lesson.crowns > 0;
  return (
    <BottomSheetOptions
      isOpen={lesson !== null}
      onClose={onDismiss}
      testID="CourseProgression.LessonConfirmation.Modal"
      primaryBtnText={text(hasCrowns && !lesson.isGhost ? 'btn_review_lesson' : 'txt_start')}
      onPrimaryBtnPress={onConfirm}
    >
      {lesson ? (
        <ModalLessonJourney
          variant={hasCrowns ? 'progress' : 'noProgress'}
          icon={lesson.icon}
          unit={lesson.unitTitle}
          lesson={lesson.lessonTitle}
          showUnit
          showIcon
          progress={lesson.crowns}
          isGhost={lesson.isGhost}
          gameType={lesson.gameType}
        />
      ) : null}
    </BottomSheetOptions>
  );
}

/**
 * Confirming logs the skip, starts the lesson and clears skipLesson. The secondary button's
 * handler logs the cancel and clears nothing; clearing belongs to onDismissSkipLesson, which is
 * passed as onClose. The log is built from skipLesson, so nothing is logged once that is null.
 */
function SkipLessonQuestion({
  skipLesson,
  onConfirmSkipLesson,
  onDismissSkipLesson,
  logEventDismissSkipLessonModal,
}: Pick<
  Screen,
  'skipLesson' | 'onConfirmSkipLesson' | 'onDismissSkipLesson' | 'logEventDismissSkipLessonModal'
>) {
  const text = useText();
  // The wording does not depend on the lesson, so unlike the lesson confirmation this body needs
  // no guard for null.
  return (
    <BottomSheetOptions
      variant="basic"
      isOpen={skipLesson !== null}
      onClose={onDismissSkipLesson}
      testID="CourseProgression.SkipLesson.Modal"
      title={text('txt_title_skip_lessons')}
      primaryBtnText={text('btn_skip_lessons')}
      onPrimaryBtnPress={onConfirmSkipLesson}
      secondaryBtnText={text('btn_cancel')}
      onSecondaryBtnPress={logEventDismissSkipLessonModal}
    >
      <ModalSkipLesson image={ImageAssets.VANTU_JUMPING} text={text('txt_skip_lessons')} />
    </BottomSheetOptions>
  );
}
