import {useEffect, useRef, useState} from 'react';
import {type TextInput, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {IconButton} from '@/ui/buttons/IconButton';
import {InputBase} from '@/ui/inputs/InputBase';
import {keepFocus} from '@/ui/inputs/keepFocus';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {useResolvedFontFamily, VUText} from '@/ui/typography/VUText';

type AITutorPracticeTextInputProps = {
  isOpen: boolean;
  text: string;
  onChangeText: (text: string) => void;
  /** Fails when the answer could not be sent. */
  onSend: (text: string) => Promise<void>;
  onClose: () => void;
};

/** For those who would rather type their answer. */
export function AITutorPracticeTextInput({isOpen, ...field}: AITutorPracticeTextInputProps) {
  // Each opening starts without the error of the last one.
  return isOpen ? <Field {...field} /> : null;
}

const FOCUS_DELAY_MS = 100;

function Field({
  text,
  onChangeText,
  onSend,
  onClose,
}: Omit<AITutorPracticeTextInputProps, 'isOpen'>) {
  const label = useText();
  const {background, common, error, neutralsLight, secondary} = useTheme().colors;
  const font = useResolvedFontFamily('NotoSans-Regular');
  const input = useRef<TextInput>(null);
  const isGone = useRef(false);
  const [isSending, setSending] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const isBlank = text.trim() === '';

  useEffect(() => {
    isGone.current = false;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY_MS);
    return () => {
      isGone.current = true;
      clearTimeout(timer);
    };
  }, []);

  const send = async () => {
    if (isSending || isBlank) return;
    setSending(true);
    setFailed(false);
    const isSent = await onSend(text).then(
      () => true,
      () => false,
    );
    if (isGone.current) return;
    setSending(false);
    if (isSent) onClose();
    else setFailed(true);
  };

  return (
    <View testID="AITutorPracticeTextInput" style={{gap: spacing.xs}}>
      {hasFailed ? (
        <VUText variant="body.sm.default" role="alert" color={error[500]}>
          {label('txt_payment_error_generic')}
        </VUText>
      ) : null}
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
        <View
          style={{
            flex: 1,
            flexDirection: 'row',
            alignItems: 'center',
            minHeight: icon.xxl,
            borderWidth: 2,
            borderColor: hasFailed ? error[400] : background[100],
            borderRadius: radius.lg,
            backgroundColor: common[50],
          }}
        >
          <IconButton
            testID="AITutorPracticeTextInput.Close"
            image={ImageAssets.ICON_TUTOR_KEYBOARD_DOWN}
            alt="hide keyboard"
            size={44}
            onPress={onClose}
          />
          <InputBase
            ref={input}
            testID="AITutorPracticeTextInput.Input"
            value={text}
            onChangeText={onChangeText}
            placeholder={label('txt_type_your_answer')}
            placeholderTextColor={neutralsLight[500]}
            cursorColor={secondary[500]}
            selectionColor={secondary[500]}
            autoCorrect={false}
            returnKeyType="send"
            submitBehavior="submit"
            onSubmitEditing={send}
            onBlur={() => {
              if (isBlank) onClose();
            }}
            style={[
              font,
              {flex: 1, minWidth: 0, paddingVertical: spacing.sm, fontSize: 16, color: common[700]},
            ]}
          />
          {text ? (
            <IconButton
              testID="AITutorPracticeTextInput.Clear"
              image={ImageAssets.ICON_TUTOR_CLEAR}
              alt="clear"
              size={44}
              onPointerDown={keepFocus}
              onPress={() => onChangeText('')}
            />
          ) : null}
        </View>
        <IconButton
          testID="AITutorPracticeTextInput.Send"
          image={ImageAssets.ICON_TUTOR_SEND}
          alt="send"
          disabled={isSending || isBlank}
          backgroundColor={secondary[500]}
          onPointerDown={keepFocus}
          onPress={send}
          style={{borderRadius: radius.round}}
        />
      </View>
    </View>
  );
}
