import {memo, useState} from 'react';
import {Keyboard, View} from 'react-native';
import {PASSED_BY_TAB} from '@/platform/app/tabOrder';
import {PressableBase} from '../buttons/PressableBase';
import {Glyph} from '../pictures/Glyph';
import {useTheme} from '../theme/theme';
import {icon, radius, spacing} from '../theme/tokens';
import {useViewStyles} from '../theme/viewStyles';
import {useResolvedFontFamily} from '../typography/VUText';
import {InputBase} from './InputBase';
import {keepFocus} from './keepFocus';
import {useOwnValue} from './useOwnValue';

type InputFieldSearchProps = {
  placeHolderText?: string;
  placeHolderTextFocused?: string;
  searchTerm?: string;
  setSearchTerm: (term: string) => void;
  testID?: string;
};

const END_BUTTON = {width: icon.lg, alignItems: 'center', justifyContent: 'center'} as const;

export const InputFieldSearch = memo(function InputFieldSearch({
  placeHolderText,
  placeHolderTextFocused,
  searchTerm = '',
  setSearchTerm,
  testID,
}: InputFieldSearchProps) {
  const {background, blueLight, common, secondary} = useTheme().colors;
  const {baseView, inputContainer} = useViewStyles();
  const face = useResolvedFontFamily();
  const [shownTerm, enterTerm] = useOwnValue(searchTerm, setSearchTerm);
  const [isFocused, setFocused] = useState(false);
  const placeholder = isFocused ? placeHolderTextFocused : placeHolderText;
  return (
    <View style={{flexDirection: 'row', marginBottom: spacing.md, marginHorizontal: spacing.md}}>
      <View
        testID={testID}
        style={[
          baseView,
          inputContainer,
          {
            flex: 1,
            alignItems: 'flex-start',
            borderRadius: radius.md,
            marginHorizontal: 0,
            minHeight: 10,
            paddingHorizontal: spacing.sm,
          },
          isFocused && {backgroundColor: blueLight[50]},
        ]}
      >
        <View style={{flexDirection: 'row', alignItems: 'center', width: '100%'}}>
          <Glyph name="search" color={common[550]} />
          <View
            style={[
              baseView,
              {flex: 1, alignItems: 'stretch', minHeight: 42, paddingLeft: spacing.sm},
            ]}
          >
            <InputBase
              testID={testID && `${testID}.input`}
              accessibilityLabel={placeHolderText}
              value={shownTerm}
              onChangeText={enterTerm}
              onFocus={() => setFocused(true)}
              onBlur={() => setFocused(false)}
              placeholder={placeholder}
              placeholderTextColor={isFocused ? common[550] : background[100]}
              cursorColor={secondary[500]}
              selectionColor={secondary[500]}
              autoCorrect={false}
              style={[
                face,
                {fontSize: 16, width: '100%', minHeight: 42, padding: 0, color: common[700]},
              ]}
            />
          </View>
          {searchTerm ? (
            <PressableBase
              testID="InputFieldSearch.Clear"
              accessibilityRole="button"
              accessibilityLabel="Clear search"
              onPointerDown={keepFocus}
              onPress={() => setSearchTerm('')}
              style={END_BUTTON}
            >
              <Glyph name="backspace" color={common[550]} />
            </PressableBase>
          ) : null}
        </View>
      </View>
      {isFocused ? (
        <PressableBase
          testID="InputFieldSearch.close"
          accessibilityRole="button"
          accessibilityLabel="Close search"
          tabIndex={PASSED_BY_TAB}
          onPointerDown={keepFocus}
          onPress={() => {
            setSearchTerm('');
            Keyboard.dismiss();
          }}
          style={END_BUTTON}
        >
          <Glyph name="close" size={icon.md} color={common[700]} />
        </PressableBase>
      ) : null}
    </View>
  );
});
