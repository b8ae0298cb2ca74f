import {type RouteProp, StackActions, useNavigation, useRoute} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {ScrollView} from 'react-native';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {
  type ChatbotLine,
  getChatbotContent,
  getDownloadedChatBots,
} from '@/content/dialogue-trainer/selectors';
import {updateChatbotContentIfNeeded} from '@/content/freshness/updateChatbotContentIfNeeded';
import {dialogueLessonProperties} from '@/curriculum/lessonEvents';
import {GameNavigationBar} from '@/exercise/frame/GameNavigationBar';
import {QuitGameModal} from '@/exercise/frame/QuitGameModal';
import {renderSettingModalIfNeeded} from '@/exercise/settings/SettingInGameModal';
import {ImageAssets} from '@/images/imageAssets';
import {GAME_TYPES} from '@/lib/gameTypes';
import {formatUnitNumber} from '@/lib/unitIds';
import {useOnMount} from '@/lib/useOnMount';
import {DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import type {DialogRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {selectChatbotUnitLabels} from '@/store/selectors/labels';
import {getIsAppInChina, updateIsShowQuitModal} from '@/store/slices/localSettings';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {spacing} from '@/ui/theme/tokens';
import {ConversationHeader} from '../conversation/ConversationHeader';
import {ChatbotAnswerLayout} from './ChatbotAnswerLayout';
import {GamesConversationPlay} from './GamesConversationPlay';
import {renderResultsScreen} from './renderResultsScreen';
import {useTrainerChat} from './useTrainerChat';
import {useTrainerSound} from './useTrainerSound';

/** One dialogue of the trainer. The route names it by its place in the list, from 0. */
export function Dialog() {
  const {params} = useRoute<RouteProp<DialogRoutes, 'dialog'>>();
  const position = Number(params?.chatbot ?? 0);
  // A link may lead from one dialogue to another.
  return <OpenedDialogue key={position} position={position} />;
}

function OpenedDialogue({position}: {position: number}) {
  const dialogueNumber = formatUnitNumber(position);
  const lines = useDialogueLines(dialogueNumber);
  return lines.length ? (
    <DialogueChat position={position} dialogueNumber={dialogueNumber} lines={lines} />
  ) : null;
}

/** The lines as they are now; newer ones wait for the next time. Without any, the screen gives way. */
function useDialogueLines(dialogueNumber: string): readonly ChatbotLine[] {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const [{isOnDevice, lines}] = useState(() => {
    const state = store.getState();
    const isOnDevice = getDownloadedChatBots(state).includes(dialogueNumber);
    return {isOnDevice, lines: (isOnDevice && getChatbotContent(dialogueNumber)(state)) || []};
  });

  useOnMount(() => {
    const state = store.getState();
    if (!isOnDevice) {
      const root = navigation.getParent() ?? navigation;
      root.dispatch(StackActions.replace(DOWNLOAD_SCREEN, {chatbot: dialogueNumber}));
    } else if (!lines.length) {
      navigation.goBack();
    } else if (!getIsAppInChina(state)) {
      dispatch(updateChatbotContentIfNeeded(dialogueNumber));
    }
  });
  return lines;
}

function DialogueChat({
  position,
  dialogueNumber,
  lines,
}: {
  position: number;
  dialogueNumber: string;
  lines: readonly ChatbotLine[];
}) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const title = useAppSelector(selectChatbotUnitLabels)[position] ?? '';
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);
  const {playSound, playFileSound, isSlowSound} = useTrainerSound(dialogueNumber);
  const chat = useTrainerChat(lines, playFileSound);
  const {conversation, isFinished} = chat;

  const [selectedAnswer, setSelectedAnswer] = useState<ChatbotLine | null>(null);
  const [isTranslationOn, setIsTranslationOn] = useState(true);
  const [isShowingResults, setIsShowingResults] = useState(false);
  const [isSettingsOpen, setIsSettingsOpen] = useState(false);
  const list = useRef<ScrollView>(null);

  if (isShowingResults) {
    return renderResultsScreen(GAME_TYPES.CHATBOT, 'chatbot', '', '', dialogueNumber, 0, () => {
      setIsShowingResults(false);
      chat.restart();
    });
  }
  return (
    <VUSafeContainerView testID="ChatbotScene" ignoreBottomPadding>
      <GameNavigationBar
        completedPercentage={chat.completedPercentage}
        setIsSettingModalVisible={setIsSettingsOpen}
        onBackButtonPress={() => dispatch(updateIsShowQuitModal(true))}
      />
      <ConversationHeader
        isModeAnimation
        labels={{}}
        customTopTextLabel={title}
        isTranslationEnabled={isTranslationOn}
        setIsTranslationEnabled={setIsTranslationOn}
        customStyle={{paddingHorizontal: spacing.md}}
      />
      <ScrollView
        ref={list}
        style={{flex: 1}}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{paddingHorizontal: spacing.md}}
        onContentSizeChange={() => list.current?.scrollToEnd({animated: true})}
      >
        {conversation.map((line, index) => (
          <GamesConversationPlay
            key={line.index}
            index={index}
            isOutgoing={!line.isBot}
            profileImage={ImageAssets[line.speaker === 1 ? 'DIALOG_VANTU' : 'DIALOG_GLOBE']}
            message={line.original ?? ''}
            transcript={isTranscriptOn ? line.transcript : undefined}
            translation={line.translation}
            isTranslationOn={isTranslationOn}
            isLastBubble={index === conversation.length - 1}
            onPress={() => void playSound(line)}
          />
        ))}
      </ScrollView>
      <ChatbotAnswerLayout
        isChatbotFinished={isFinished}
        newCurrentOptions={chat.options}
        isTranscriptEnabled={isTranscriptOn}
        isTranslationOn={isTranslationOn}
        selectedAnswer={selectedAnswer}
        setSelectedAnswer={setSelectedAnswer}
        playSound={playSound}
        isSlowSound={isSlowSound}
        onContinuePress={() => {
          if (isFinished) {
            setIsShowingResults(true);
          } else if (selectedAnswer) {
            setSelectedAnswer(null);
            void chat.addMessage(selectedAnswer);
          }
        }}
      />
      <QuitGameModal
        testID="GameQuitModal"
        onCancel={() => dispatch(updateIsShowQuitModal(false))}
        onConfirm={() => {
          dispatch(
            logEvent(
              AnalyticsEventName.LESSON_END,
              dialogueLessonProperties(Number(dialogueNumber)),
            ),
          );
          dispatch(updateIsShowQuitModal(false));
        }}
        onQuit={navigation.goBack}
      />
      {renderSettingModalIfNeeded(isSettingsOpen, setIsSettingsOpen)}
    </VUSafeContainerView>
  );
}
