import {useNavigation, useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {FlatList} from 'react-native';
import {useShownSpan} from '@/backend/useShownSpan';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {selectIncompleteLanguages} from '@/config/remote/selectors';
import {
  getDownloadedChatBots,
  selectRestrictedChatbotUnits,
} from '@/content/dialogue-trainer/selectors';
import {ListUnitLarge} from '@/curriculum/badges/ListUnitLarge';
import {dialogueLessonProperties} from '@/curriculum/lessonEvents';
import {dialogueCoverImages} from '@/images/dialogueCoverImages';
import {ImageAssets} from '@/images/imageAssets';
import {padToTwoDigits} from '@/lib/unitIds';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {DialogTabBarScreen, DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectIsCourseDownloading} from '@/store/selectors/downloads';
import {selectChatbotUnitLabels} from '@/store/selectors/labels';
import {selectTargetLanguage} from '@/store/slices/auth';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {uiSelectors} from '@/store/slices/ui';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

/** Languages in which some lines are missing have fewer dialogues. */
const SHORT_LIST = 6;

/** The dialogues of the trainer. */
export function DialogScreen() {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const navigation = useNavigation();
  const isTab = useRoute().name !== DialogTabBarScreen.DIALOG_LIST_SCREEN;
  const titles = useAppSelector(selectChatbotUnitLabels);
  const isIncomplete = useAppSelector(state =>
    selectIncompleteLanguages(state).includes(selectTargetLanguage(state)),
  );
  const finished = useAppSelector(profileProgressSelectors.selectChatbotProgress);
  const restricted = useAppSelector(selectRestrictedChatbotUnits);
  const {open, isWaiting, endWaiting} = useOpenDialogue();
  useShownSpan('DialogScreen');

  return (
    <VUSafeContainerView
      isTab={isTab}
      ignoreBottomPadding
      testID="ChatbotListScene"
      backgroundColor={neutralsLight[50]}
    >
      <NavigationBar
        testID="DialogScreen.NavigationBar"
        title={text('overview_txt_dialog')}
        backgroundColor={common[50]}
        leftIcon={ImageAssets.ICON_BACK}
        isHideBackButton={isTab}
        onBackButtonPress={() => navigation.goBack()}
        isProfileIconHidden
        isTitleCentered={isTab}
      />
      <FlatList
        data={isIncomplete ? titles.slice(0, SHORT_LIST) : titles}
        extraData={finished}
        keyExtractor={(title, index) => `${title} ${index}`}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{paddingVertical: spacing.sm}}
        renderItem={({item: title, index}) =>
          restricted.includes(`chat${padToTwoDigits(index)}`) ? null : (
            <ListUnitLarge
              testID={`DialogScreen.Unit${index + 1}`}
              mode="dialog"
              unitNumber={index + 1}
              title={title}
              image={dialogueCoverImages[index + 1]}
              isFinished={finished.includes(index + 1)}
              onPress={() => open(index)}
            />
          )
        }
      />
      {isWaiting ? (
        <LearnBottomSheetOptions
          title={text('txt_download_in_progress')}
          content={text('txt_download_in_progress_desc')}
          primaryBtnText={text('btn_got_it')}
          onPress={endWaiting}
          onClose={endWaiting}
        />
      ) : null}
    </VUSafeContainerView>
  );
}

/** Opens a dialogue, or fetches it first. While the whole course is fetched, it has to wait. */
function useOpenDialogue() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const navigation = useNavigation();
  const [isWaiting, setIsWaiting] = useState(false);

  function open(position: number) {
    const unit_id = position + 1;
    const dialogueNumber = padToTwoDigits(unit_id);
    dispatch(logEvent(AnalyticsEventName.SELECT_UNIT, {unit_id}));
    dispatch(logEvent(AnalyticsEventName.LESSON_START, dialogueLessonProperties(unit_id)));
    const state = store.getState();
    if (getDownloadedChatBots(state).includes(dialogueNumber)) {
      navigation.navigate(DialogTabBarScreen.DIALOG_ROOT, {
        screen: DialogTabBarScreen.DIALOG_SCREEN,
        params: {chatbot: position},
      });
    } else if (selectIsCourseDownloading(state) && uiSelectors.selectIsInternetReachable(state)) {
      setIsWaiting(true);
    } else {
      navigation.navigate(DOWNLOAD_SCREEN, {chatbot: dialogueNumber});
    }
  }
  return {open, isWaiting, endWaiting: () => setIsWaiting(false)};
}
