/*
 * Builds the settings sheet from three switches, two rows that lead to other panels and a quit
 * button. The switches hold no state of their own: each shows a value from the settings object and
 * hands the new value to the matching setter, so a change takes effect at once and there is
 * nothing to save. The rows and the quit button only call back, and the owner decides which panel
 * comes next. The small components at the end give the groups and rows their common look.
 */
import type {ReactNode} from 'react';
import {View} from 'react-native';
import {VUSwitch} from '@/exercise/settings/VUSwitch';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import type {PracticeLineSettings} from '../line/useAITutorPracticeLineSettings';

type AITutorPracticeSettingsSheetProps = {
  isOpen: boolean;
  /**
   * For when the sheet is dismissed without a choice; the rows and the quit button don't call it.
   */
  onClose: () => void;
  /**
   * The whole result of useAITutorPracticeLineSettings, values and setters together. The switches
   * are independent, so the learner can turn off all three.
   */
  settings: PracticeLineSettings;
  /**
   * This and the next two are expected to replace the open panel. AITutorPracticeSheets does so by
   * setting another panel name, which turns isOpen false here.
   */
  onChatHistory: () => void;
  onReportError: () => void;
  /**
   * Does not end the practice by itself: AITutorPracticeSheets opens the finish dialog first, and
   * only its confirmation leaves.
   */
  onQuit: () => void;
};

/** What the tutor's lines show, and the ways out of the practice. */
export function AITutorPracticeSettingsSheet({
  isOpen,
  onClose,
  settings,
  onChatHistory,
  onReportError,
  onQuit,
}: AITutorPracticeSettingsSheetProps) {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <VUBottomSheet
      testID="AITutorPracticeSettingsSheet"
      isOpen={isOpen}
      onClose={onClose}
      contentStyle={{paddingHorizontal: spacing.md, paddingTop: spacing.sm}}
    >
      <VUText variant="label.lg" color={common[700]}>
        {text('setting_txt_settingHeader')}
      </VUText>
      <Group>
        <VUSwitch
          testID="AITutorPracticeSettingsSheet.Romanisation"
          icon={ImageAssets.TRANSCRIPTION_ICON}
          title={text('purchase_txt_benefit_19')}
          value={settings.isRomanisationOn}
          onValueChange={settings.setIsRomanisationOn}
          isShowWhiteLine
        />
        <VUSwitch
          testID="AITutorPracticeSettingsSheet.Source"
          icon={ImageAssets.ICON_TUTOR_SOURCE}
          title={text('txt_source')}
          value={settings.isSourceOn}
          onValueChange={settings.setIsSourceOn}
          isShowWhiteLine
        />
        <VUSwitch
          testID="AITutorPracticeSettingsSheet.Target"
          icon={ImageAssets.ICON_TUTOR_TARGET}
          title={text('txt_target')}
          value={settings.isTargetOn}
          onValueChange={settings.setIsTargetOn}
        />
      </Group>
      <Heading>{text('txt_content')}</Heading>
      <Group>
        <LinkRow testID="ChatHistory" title={text('txt_chat_history')} onPress={onChatHistory} />
        <LinkRow testID="ReportError" title={text('btn_error_report')} onPress={onReportError} />
      </Group>
      <Heading>{text('txt_end_session')}</Heading>
      <ButtonLarge
        variant="tertiary"
        testID="AITutorPracticeSettingsSheet.Quit"
        onPress={onQuit}
        style={{marginTop: spacing.sm}}
      >
        {text('btn_quit')}
      </ButtonLarge>
    </VUBottomSheet>
  );
}

/**
 * Title over a group; the first title of the sheet is larger and is written out above instead.
 */
function Heading({children}: {children: string}) {
  const {common} = useTheme().colors;
  return (
    <VUText variant="label.md" color={common[700]} style={{marginTop: spacing.md}}>
      {children}
    </VUText>
  );
}

/**
 * Rounded box around rows that have square corners themselves. The hidden overflow cuts their
 * backgrounds, such as a pressed state, to the rounded shape; without it they would stick out at
 * the corners.
 */
function Group({children}: {children: ReactNode}) {
  const {neutralsLight} = useTheme().colors;
  return (
    <View
      style={{
        marginTop: spacing.sm,
        borderRadius: radius.md,
        overflow: 'hidden',
        backgroundColor: neutralsLight[100],
      }}
    >
      {children}
    </View>
  );
}

/**
 * A row that leads to another panel. Its testID is only the last part: "ChatHistory" becomes
 * "AITutorPracticeSettingsSheet.ChatHistory". The title takes the free width and so pushes the
 * arrow to the right edge.
 */
function LinkRow({testID, title, onPress}: {testID: string; title: string; onPress: () => void}) {
  const {common} = useTheme().colors;
  return (
    <PressableBase
      testID={`AITutorPracticeSettingsSheet.${testID}`}
      accessibilityRole="button"
      onPress={onPress}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: 52,
        paddingHorizontal: spacing.base,
        borderRadius: 0,
      }}
    >
      <VUText variant="body.md.default" color={common[700]} style={{flex: 1}}>
        {title}
      </VUText>
      <ImageBase
        source={ImageAssets.ICON_ARROW_RIGHT}
        alt=""
        style={{width: icon.md, height: icon.md}}
      />
    </PressableBase>
  );
}
