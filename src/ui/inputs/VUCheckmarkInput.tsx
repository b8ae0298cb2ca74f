import {useState} from 'react';
import {TouchableOpacity, View} from 'react-native';
import {Glyph} from '../pictures/Glyph';
import {useTheme} from '../theme/theme';
import {radius, spacing} from '../theme/tokens';
import {VUPlainText} from '../typography/VUPlainText';

type VUCheckmarkInputProps = {
  text?: string;
  /** Only the first value counts. */
  initialStatus?: boolean;
  /** Gets the state that the box had before the tap. */
  onChangeSelection?: (wasChecked: boolean) => void;
};

export function VUCheckmarkInput({
  text,
  initialStatus = false,
  onChangeSelection,
}: VUCheckmarkInputProps) {
  const {common, primary} = useTheme().colors;
  const [isChecked, setChecked] = useState(initialStatus);
  const box = {width: 30, height: 30, borderRadius: radius.sm};
  return (
    <TouchableOpacity
      testID="VUCheckmarkInput.Checkbox"
      accessibilityRole="checkbox"
      aria-checked={isChecked}
      accessibilityLabel={text}
      onPress={() => {
        setChecked(!isChecked);
        onChangeSelection?.(isChecked);
      }}
      style={{flexDirection: 'row', alignItems: 'center'}}
    >
      <View
        style={[
          box,
          {
            borderWidth: 2,
            borderColor: primary[400],
            alignItems: 'center',
            justifyContent: 'center',
          },
        ]}
      >
        {isChecked ? (
          <View
            style={[
              box,
              {backgroundColor: primary[400], alignItems: 'center', justifyContent: 'center'},
            ]}
          >
            <Glyph name="check" size={22} weight={3} color={common[50]} />
          </View>
        ) : null}
      </View>
      <VUPlainText customStyle={{fontSize: 14, marginLeft: spacing.sm, flexShrink: 1}}>
        {text}
      </VUPlainText>
    </TouchableOpacity>
  );
}
