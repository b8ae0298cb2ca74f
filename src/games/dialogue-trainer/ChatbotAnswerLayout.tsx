import {type ReactNode, useState} from 'react';
import {Pressable, ScrollView, StyleSheet, View} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import type {ChatbotLine} from '@/content/dialogue-trainer/selectors';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {AnswerPlaceholders} from './AnswerPlaceholders';
import {GamesChatAnswer} from './GamesChatAnswer';
import {useAnswerDrawer} from './useAnswerDrawer';

type ChatbotAnswerLayoutProps = {
  /** Then only the way on is left. */
  isChatbotFinished: boolean;
  newCurrentOptions: readonly ChatbotLine[];
  isTranscriptEnabled: boolean;
  isTranslationOn: boolean;
  selectedAnswer: ChatbotLine | null;
  setSelectedAnswer: (answer: ChatbotLine) => void;
  playSound: (line: ChatbotLine, isSlow?: boolean) => Promise<void>;
  isSlowSound: boolean;
  onContinuePress: () => void;
};

/** The learner's replies, in a drawer over the lower part of the chat. */
export function ChatbotAnswerLayout(props: ChatbotAnswerLayoutProps) {
  const text = useText();
  if (!props.isChatbotFinished) return <AnswerDrawer {...props} />;
  return (
    <ButtonBar>
      <ButtonLarge
        labelVariant="label.lg"
        testID="ChatbotAnswerLayout.ContinueButton"
        onPress={props.onContinuePress}
      >
        {text('btn_continue')}
      </ButtonLarge>
    </ButtonBar>
  );
}

function AnswerDrawer({
  newCurrentOptions: options,
  isTranscriptEnabled,
  isTranslationOn,
  selectedAnswer,
  setSelectedAnswer,
  playSound,
  isSlowSound,
  onContinuePress,
}: ChatbotAnswerLayoutProps) {
  const text = useText();
  const {common, neutralsLight} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  const drawer = useAnswerDrawer();
  const [listHeight, setListHeight] = useState(0);
  const [optionsHeight, setOptionsHeight] = useState(0);
  const hasOptions = options.length > 0;
  // Where the answers scroll, only the header drags the drawer.
  const isDraggedByList = listHeight > optionsHeight;

  return (
    <>
      {/* The chat ends where the closed drawer begins. */}
      <View style={{height: drawer.collapsedHeight - bottom}} />
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          {backgroundColor: common[700], pointerEvents: drawer.isExpanded ? 'auto' : 'none'},
          drawer.backdropStyle,
        ]}
      >
        <Pressable
          accessibilityLabel="close answers"
          style={{flex: 1}}
          onPress={drawer.collapseDrawer}
          // VoiceOver taps the middle, where the drawer lies.
          onAccessibilityTap={drawer.collapseDrawer}
        />
      </Animated.View>
      <Animated.View
        style={[
          styles.drawer,
          {backgroundColor: common[50], borderTopColor: neutralsLight[200]},
          drawer.drawerStyle,
        ]}
      >
        <GestureDetector gesture={drawer.createDrag(true)}>
          <View collapsable={false} style={styles.header}>
            <Animated.View style={drawer.chevronStyle}>
              <ImageBase
                source={ImageAssets.NEW_CHEVRON_DOWN}
                alt="expand answer"
                style={{width: icon.md, height: icon.md, marginVertical: -spacing.xs}}
              />
            </Animated.View>
            <VUText variant="title.sm" color={common[700]}>
              {text('txt_chatbot_choose_answer')}
            </VUText>
            <VUText variant="body.sm.default" color={common[550]}>
              {text('txt_chatbot_tap_to_select')}
            </VUText>
          </View>
        </GestureDetector>
        {/* Each turn has a new list: one that shrinks while it is scrolled would open the drawer. */}
        <GestureDetector key={options[0]?.index} gesture={drawer.createDrag(isDraggedByList)}>
          <ScrollView
            bounces={false}
            scrollEventThrottle={16}
            showsVerticalScrollIndicator={hasOptions}
            onScroll={drawer.handleScroll}
            onLayout={({nativeEvent}) => setListHeight(nativeEvent.layout.height)}
            style={{flex: 1}}
          >
            <View
              accessibilityRole={hasOptions ? 'radiogroup' : undefined}
              onLayout={({nativeEvent}) => setOptionsHeight(nativeEvent.layout.height)}
              style={styles.options}
            >
              {hasOptions ? null : <AnswerPlaceholders />}
              {options.map((line, place) => (
                <View key={line.id} testID={`GamesChatAnswer.AnswerRow.${place + 1}`}>
                  <GamesChatAnswer
                    label={line.original ?? ''}
                    transcript={isTranscriptEnabled ? line.transcript : undefined}
                    translation={isTranslationOn ? line.translation : undefined}
                    gender={text(line.speaker === 1 ? 'txt_gender_masc' : 'txt_gender_fem')}
                    formality={text(
                      line.formality
                        ? 'dialogue_title_formality_formal'
                        : 'dialogue_title_formality_informal',
                    )}
                    isSelected={line.id === selectedAnswer?.id}
                    isSlowSound={isSlowSound}
                    onPress={() => {
                      void playSound(line);
                      setSelectedAnswer(line);
                    }}
                    onPlayPress={() => void playSound(line)}
                    onSlowPlayPress={() => void playSound(line, true)}
                  />
                </View>
              ))}
            </View>
          </ScrollView>
        </GestureDetector>
        <ButtonBar inset={bottom}>
          <ButtonLarge
            labelVariant="label.lg"
            testID="ChatbotAnswerLayout.SendButton"
            disabled={!selectedAnswer}
            disabledLook="gray"
            onPress={() => {
              onContinuePress();
              if (drawer.isExpanded) drawer.collapseDrawer();
            }}
          >
            {text('chatbot_btt_send')}
          </ButtonLarge>
        </ButtonBar>
      </Animated.View>
    </>
  );
}

function ButtonBar({inset = 0, children}: {inset?: number; children: ReactNode}) {
  const {neutralsLight} = useTheme().colors;
  return (
    <View
      style={[
        styles.bar,
        {paddingBottom: inset + spacing.base, borderTopColor: neutralsLight[200]},
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  drawer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    overflow: 'hidden',
    borderTopWidth: 1,
    borderTopLeftRadius: radius.md,
    borderTopRightRadius: radius.md,
  },
  header: {alignItems: 'center', paddingVertical: spacing.sm},
  options: {gap: spacing.sm, paddingHorizontal: spacing.md, paddingBottom: spacing.sm},
  bar: {paddingTop: spacing.base, paddingHorizontal: spacing.md, borderTopWidth: 1},
});
