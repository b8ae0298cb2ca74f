import {useEffect, useRef} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {ErrorReportModalHeader} from '../ErrorReportModalHeader';
import type {ReportedGame, ReportOption} from '../report/reportReasons';
import {useSlideFromRight} from '../useSlideFromRight';
import {ErrorReportForm} from './ErrorReportForm';
import {useSendReport} from './useSendReport';

export type ErrorReportFormModalProps = {
  visible: boolean;
  title?: string;
  selectedOption: ReportOption;
  currentGame?: ReportedGame;
  /** The picture's path on the device. */
  screenShot?: string;
  placeholder?: string;
  hasRightedText?: boolean;
  /** Without it the form only thanks for the feedback. */
  shouldSendEmail?: boolean;
  /** Gets the text, unless the learner cancelled. */
  onClosePress: (text?: string) => void;
  onPressLeftIcon: () => void;
  onSendingChange?: (isSending: boolean) => void;
};

/** Takes the learner's words. What was typed stays until the report has arrived or the form is left. */
export function ErrorReportFormModal({visible, ...props}: ErrorReportFormModalProps) {
  return visible ? <OpenForm {...props} /> : null;
}

function OpenForm({
  title,
  selectedOption,
  currentGame,
  screenShot,
  placeholder,
  hasRightedText = true,
  shouldSendEmail = true,
  onClosePress,
  onPressLeftIcon,
  onSendingChange,
}: Omit<ErrorReportFormModalProps, 'visible'>) {
  const text = useText();
  const {slide} = useSlideFromRight();
  const {isSending, send, thank} = useSendReport();
  const description = useRef('');
  const tellSending = useRef(onSendingChange);
  useEffect(() => {
    tellSending.current = onSendingChange;
  });
  useEffect(() => tellSending.current?.(isSending), [isSending]);

  const submit = () => {
    const close = () => onClosePress(description.current);
    if (!shouldSendEmail) {
      thank();
      close();
      return;
    }
    Keyboard.dismiss();
    void send({
      description: description.current,
      selectedOption,
      currentGame,
      screenShot,
      onDone: close,
    });
  };

  return (
    <View testID="errorReportFormModal" aria-modal style={StyleSheet.absoluteFill}>
      <Animated.View style={[{flex: 1}, slide]}>
        <VUSafeContainerView ignoreBottomPadding>
          <ErrorReportModalHeader
            icon={ImageAssets.NEW_ICON_ARROW_LEFT}
            title={title ?? text('btn_error_report')}
            cancel={hasRightedText ? text('report_text_cancle') : ''}
            onPressLeftIcon={onPressLeftIcon}
            onPressCancel={() => onClosePress()}
          />
          <ErrorReportForm
            screenShot={screenShot}
            placeholder={placeholder}
            selectedOption={selectedOption}
            onChangeText={typed => {
              description.current = typed;
            }}
            onSendFeedbackButtonPress={submit}
          />
        </VUSafeContainerView>
      </Animated.View>
      <LoadingSpinner isLoading={isSending} inline />
    </View>
  );
}
