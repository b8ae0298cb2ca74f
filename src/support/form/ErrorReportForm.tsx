/*
 * Draws the body of the report form: the picture of the screen if there is one, the chosen reason,
 * a field for the learner's words and the button that sends them. Of its own it remembers just
 * whether the field has the focus. Text goes up through `onChangeText` at every change, and the
 * press on the button carries none, so the parent must keep the latest text for sending.
 */
import {useState} from 'react';
import {Keyboard, KeyboardAvoidingView, Pressable, View} from 'react-native';
import {useFileUrl} from '@/platform/storage/files';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {InputBase} from '@/ui/inputs/InputBase';
import {Glyph} from '@/ui/pictures/Glyph';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {useResolvedFontFamily, VUText} from '@/ui/typography/VUText';
import type {ReportOption} from '../report/reportReasons';

type ErrorReportFormProps = {
  /** The picture's path on the device. */
  screenShot?: string;
  /**
   * Left out, a standard text is shown; "" is kept and leaves the field blank.
   */
  placeholder?: string;
  selectedOption: ReportOption;
  /**
   * The field is given no `value`, so it holds its own text and the parent can listen but not
   * alter it.
   */
  onChangeText: (text: string) => void;
  /**
   * Called at each press, with an empty field as well, for the button is not disabled here.
   */
  onSendFeedbackButtonPress: () => void;
};

export function ErrorReportForm({
  screenShot,
  placeholder,
  selectedOption,
  onChangeText,
  onSendFeedbackButtonPress,
}: ErrorReportFormProps) {
  const text = useText();
  const {background, common, primary} = useTheme().colors;
  // Stands first in the style list of the field, so the entries after it win where both set the
  // same property.
  const face = useResolvedFontFamily();
  // Darkens the border and lowers the greatest height of the field from 50% to 40%: in an area 600
  // high, from 300 to 240. With the least height also at 40%, a focused field keeps that height
  // however long the text grows.
  const [isFocused, setFocused] = useState(false);
  // An empty path becomes undefined, which stands for no picture. The frame is drawn only once
  // there is a URL.
  const picture = useFileUrl(screenShot || undefined);
  // A tap beside the field puts the keyboard away, which matters because the return key of a
  // multiline field starts a new line. The area that catches the tap is kept out of the tab order
  // and is no element of its own for screen readers, so that what lies in it can still be reached.
  // The send button stands outside it, at the bottom edge.
  return (
    <KeyboardAvoidingView behavior="padding" style={{flex: 1}}>
      <Pressable
        testID="ErrorReportForm.DismissArea"
        accessible={false}
        tabIndex={-1}
        onPress={Keyboard.dismiss}
        style={{flex: 1, padding: spacing.md, gap: spacing.base, cursor: 'auto'}}
      >
        {picture ? (
          <View
            style={{
              alignSelf: 'center',
              flexShrink: 1,
              width: '35%',
              maxHeight: '40%',
              aspectRatio: 9 / 16,
              borderWidth: 1,
              borderColor: background[200],
              borderRadius: radius.sm,
              overflow: 'hidden',
            }}
          >
            <ImageBase
              source={{uri: picture}}
              alt="error report screenshot"
              resizeMode="contain"
              style={{width: '100%', height: '100%'}}
            />
          </View>
        ) : null}
        <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
          <Glyph name="check" size={18} color={primary[500]} />
          <VUText variant="body.md.default" color={common[700]} style={{flex: 1}}>
            {selectedOption.label}
          </VUText>
        </View>
        <VUText variant="body.md.emphasized" color={common[700]}>
          {text('txt_feedback_input_title')}
        </VUText>
        <InputBase
          testID="ErrorReportForm.Input"
          accessibilityLabel={text('txt_feedback_input_title')}
          multiline
          placeholder={placeholder ?? text('txt_error_report_placeholder')}
          placeholderTextColor={common[550]}
          onChangeText={onChangeText}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[
            face,
            {
              width: '100%',
              minHeight: '40%',
              maxHeight: isFocused ? '40%' : '50%',
              padding: spacing.base,
              borderWidth: 1,
              borderColor: isFocused ? common[700] : background[200],
              borderRadius: radius.md,
              color: common[700],

              fontSize: 16,
              textAlignVertical: 'top',
            },
          ]}
        />
      </Pressable>
      <View style={{borderTopWidth: 1, borderColor: background[100], padding: spacing.md}}>
        <ButtonLarge
          testID="ErrorReportForm.SendFeedbackButton"
          variant="primary"
          onPress={onSendFeedbackButtonPress}
        >
          {text('report_text_sendfeedback')}
        </ButtonLarge>
      </View>
    </KeyboardAvoidingView>
  );
}
