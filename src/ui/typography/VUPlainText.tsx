import {memo} from 'react';
import {type StyleProp, Text, type TextProps, type TextStyle} from 'react-native';
import {appFontFamily} from '../theme/olderLayout';
import {useTheme} from '../theme/theme';

type VUPlainTextProps = TextProps & {customStyle?: StyleProp<TextStyle>};

/** The text of the older components. A `style` replaces its whole look; `customStyle` adds to it. */
export const VUPlainText = memo(function VUPlainText({
  testID = 'VUText',
  customStyle,
  ...rest
}: VUPlainTextProps) {
  const color = useTheme().colors.common[900];
  return (
    <Text
      testID={testID}
      allowFontScaling={false}
      style={[{color, fontFamily: appFontFamily, fontSize: 16}, customStyle]}
      {...rest}
    />
  );
});
