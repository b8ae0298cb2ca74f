import {type Ref, useState} from 'react';
import {type ImageSourcePropType, type TextInput, type TextInputProps, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {PASSED_BY_TAB} from '@/platform/app/tabOrder';
import {PressableBase} from '../buttons/PressableBase';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {useResolvedFontFamily, VUText} from '../typography/VUText';
import {InputBase} from './InputBase';
import {InputType} from './inputType';
import {keepFocus} from './keepFocus';

const SIGN = {width: icon.md, height: icon.md};

type InputTextProps = {
  inputType?: InputType;
  inputIcon?: ImageSourcePropType;
  placeholder?: string;
  inputValue?: string;
  onChangeText?: (text: string) => void;
  label?: string;
  testID?: string;
  ref?: Ref<TextInput>;
} & Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'keyboardType'
  | 'maxLength'
  | 'onSubmitEditing'
  | 'returnKeyType'
>;

/** A text field with its caption. A password hides behind a toggle; other texts can be cleared. */
export function InputText({
  inputType = InputType.GENERAL,
  inputIcon,
  placeholder,
  inputValue = '',
  onChangeText,
  label,
  testID,
  ...rest
}: InputTextProps) {
  const {background, common, secondary} = useTheme().colors;
  const face = useResolvedFontFamily();
  const [isFocused, setFocused] = useState(false);
  const [isHidden, setHidden] = useState(true);
  const isPassword = inputType === InputType.PASSWORD;
  return (
    <View style={{width: '100%'}}>
      <View style={{minHeight: 24, justifyContent: 'flex-end', paddingBottom: spacing.xs}}>
        {isFocused || inputValue ? (
          <VUText variant="caption.default" color={common[550]}>
            {label}
          </VUText>
        ) : null}
      </View>
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          minHeight: 52,
          paddingHorizontal: spacing.base,
          gap: spacing.sm,
          borderRadius: radius.md,
          borderWidth: 2,
          borderColor: isFocused ? secondary[500] : background[100],
          backgroundColor: common[50],
        }}
      >
        {inputIcon ? <ImageBase source={inputIcon} alt="Input field icon" style={SIGN} /> : null}
        <InputBase
          {...rest}
          testID={testID}
          accessibilityLabel={label}
          value={inputValue}
          onChangeText={onChangeText}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          placeholder={placeholder}
          placeholderTextColor={isFocused ? background[300] : common[550]}
          cursorColor={secondary[500]}
          selectionColor={secondary[500]}
          secureTextEntry={isPassword && isHidden}
          autoCapitalize={isPassword ? 'none' : rest.autoCapitalize}
          // A password that is shown is still no word for the keyboard to learn.
          autoCorrect={isPassword ? false : undefined}
          style={[
            face,
            {flex: 1, minWidth: 0, minHeight: 48, padding: 0, fontSize: 16, color: common[700]},
          ]}
        />
        {isPassword ? (
          <PressableBase
            testID="InputText.togglePassword"
            accessibilityRole="button"
            accessibilityLabel={isHidden ? 'Show password' : 'Hide password'}
            isFullWidth={false}
            onPointerDown={keepFocus}
            onPress={() => setHidden(!isHidden)}
          >
            <ImageBase
              source={isHidden ? ImageAssets.ICON_EYE_SLASH_OUTLINE : ImageAssets.ICON_EYE_OUTLINE}
              alt={isHidden ? 'Show password' : 'Hide password'}
              style={SIGN}
            />
          </PressableBase>
        ) : null}
        {!isPassword && isFocused && inputValue ? (
          <PressableBase
            testID="InputText.Clear"
            accessibilityRole="button"
            accessibilityLabel="Clear input"
            isFullWidth={false}
            tabIndex={PASSED_BY_TAB}
            onPointerDown={keepFocus}
            onPress={() => onChangeText?.('')}
          >
            <ImageBase source={ImageAssets.ICON_CLOSE_CIRCLE_FILL} alt="Clear input" style={SIGN} />
          </PressableBase>
        ) : null}
      </View>
    </View>
  );
}
