import {type ReactNode, useState} from 'react';
import {KeyboardAvoidingView, ScrollView, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {ImageAssets} from '@/images/imageAssets';
import {ReminderModal} from '@/notifications/picker/ReminderModal';
import {useAppSelector} from '@/store/hooks';
import {InputText} from '@/ui/inputs/InputText';
import {ListOptionCommon, ONE_LINE, TWO_LINES} from '@/ui/lists/ListOptionCommon';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {TopAppBarContextContent} from '@/ui/navigation/TopAppBarContextContent';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {MotivationOnboardingModal} from './Motivation';
import {SURVEY} from './surveyContent';
import {type SurveyStep, useSurvey} from './useSurvey';

/**
 * One question of the survey, or what the mascot says before it. Several steps in a row are one
 * mounted screen, which keeps their answers.
 */
export function SurveyScreen({customBody, ...step}: SurveyStep & {customBody?: ReactNode}) {
  const {screen, motivationModalOnly: isBell = false} = step;
  const text = useText();
  const survey = useSurvey(step);
  const {top} = useSafeAreaInsets();
  const [isSkipOpen, setSkipOpen] = useState(false);
  const {isPicker, message} = survey;
  if (customBody) {
    return (
      <QuestionsCustomBodyShell onBack={survey.goBack} onContinue={survey.goOn}>
        {customBody}
      </QuestionsCustomBodyShell>
    );
  }
  return (
    // A lesson's steps begin below the status bar.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={{flex: 1}}>
      <TopAppBar
        testID="SurveyQuestions.TopBar"
        variant={isBell ? 'softNotification' : 'default'}
        leadingImage={ImageAssets.NEW_ICON_ARROW_LEFT}
        onBackBtnPress={survey.goBack}
        showSkipButton={isPicker}
        rightBtnText={text('modal_txt_onboard_skip')}
        onTrailingImagePress={() => setSkipOpen(true)}
      />
      {isBell || message ? (
        <MotivationOnboardingModal
          content={message}
          isSoftNotificationModal={isBell}
          presetReminderTime={survey.presetTime}
        />
      ) : (
        <SurveyList key={screen} step={step} survey={survey} />
      )}
      {isPicker ? null : (
        <GamesBottomContainer
          testID="SurveyScreen.ContinueButton"
          buttonText={text(isBell ? 'btn_yes_please' : 'btn_continue')}
          isDisabled={!survey.canGoOn}
          onPress={survey.goOn}
        />
      )}
      <BottomSheetOptions
        variant="basic"
        testID="SurveyQuestions.SkipReminderModal"
        isOpen={isSkipOpen}
        onClose={() => setSkipOpen(false)}
        title={text('title_skip_reminder')}
        content={text('txt_skip_reminder')}
        primaryBtnText={text('modal_txt_onboard_skip')}
        onPrimaryBtnPress={() => {
          survey.skipReminders();
          setSkipOpen(false);
        }}
        secondaryBtnText={text('btn_cancel')}
      />
    </KeyboardAvoidingView>
  );
}

/** For a step that shows something of its own in place of a question. */
function QuestionsCustomBodyShell({
  children,
  onBack,
  onContinue,
}: {
  children: ReactNode;
  onBack: () => void;
  onContinue: () => void;
}) {
  const text = useText();
  return (
    <View testID="SurveyScreen.CustomBody" style={{flex: 1}}>
      <TopAppBar
        testID="SurveyScreen.CustomBody.TopBar"
        leadingImage={ImageAssets.NEW_ICON_ARROW_LEFT}
        onBackBtnPress={onBack}
      />
      <ScrollView
        style={{flex: 1}}
        contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: spacing.md}}
      >
        {children}
      </ScrollView>
      <View testID="SurveyScreen.CustomBody.Footer">
        <GamesBottomContainer
          testID="SurveyScreen.ContinueButton"
          buttonText={text('btn_continue')}
          onPress={onContinue}
        />
      </View>
    </View>
  );
}

type SurveyListProps = {step: SurveyStep; survey: ReturnType<typeof useSurvey>};

/** A question with its answers. */
function SurveyList({step, survey}: SurveyListProps) {
  const {screen, question, items = []} = step;
  const text = useText();
  if (survey.isPicker) return <ReminderQuestion {...step} />;
  if (survey.isName) {
    return (
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{paddingHorizontal: spacing.md}}
      >
        <TopAppBarContextContent title={question} testID="SurveyScreen.NameQuestionTitle" />
        <InputText
          testID="SurveyScreen.NameInput"
          label={text('txt_type_your_name')}
          placeholder={text('txt_type_your_name')}
          inputValue={survey.name}
          onChangeText={survey.setName}
          autoComplete="given-name"
          autoCapitalize="words"
          returnKeyType="done"
          onSubmitEditing={() => survey.canGoOn && survey.goOn()}
        />
      </ScrollView>
    );
  }
  return (
    <ScrollView
      style={{flex: 1}}
      contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: spacing.md}}
    >
      <TopAppBarContextContent
        title={question}
        testID={`SurveyScreen.QuestionTitle.Screen-${screen}`}
      />
      {items.map(({id, choice, description, image}) => (
        <ListOptionCommon
          key={id}
          testID={`SurveyScreen.Option.${id}`}
          title={choice}
          description={description}
          layout={description ? TWO_LINES : ONE_LINE}
          leftImage={image}
          selectionStyle="checkbox"
          isShowTrailing={SURVEY[screen]?.hasSeveralAnswers}
          isSelected={survey.selected.includes(id)}
          isDisabled={id === 'all_skills' && survey.isAllSkillsSelected}
          itemInfo={{id}}
          onSelect={survey.handleChooseChoice}
        />
      ))}
    </ScrollView>
  );
}

/** Goes on by itself when the permission was asked for earlier; otherwise its question comes first. */
function ReminderQuestion({question, onNextScreen}: SurveyStep) {
  const isAsked = useAppSelector(state => state.localSettings.isNotificationPermissionAsked);
  return (
    <View style={{flex: 1, paddingHorizontal: spacing.md, paddingBottom: spacing.md}}>
      <TopAppBarContextContent title={question} testID="SurveyScreen.ReminderQuestionTitle" />
      <ReminderModal
        isOnboarding
        reminderModalVisible
        testID="ReminderModal"
        setDailyReminder={isAsked ? onNextScreen : undefined}
      />
    </View>
  );
}
