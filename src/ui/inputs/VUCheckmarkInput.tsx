import {useState} from 'react';
import {TouchableOpacity, View} from 'react-native';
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
  const {primary} = useTheme().colors;
  const [isChecked, setChecked] = useState(initialStatus);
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
        style={{
          width: 30,
          height: 30,
          borderRadius: radius.sm,
          borderWidth: 2,
          borderColor: primary[400],
          backgroundColor: isChecked ? primary[400] : undefined,
        }}
      />
      <VUPlainText customStyle={{fontSize: 14, marginLeft: spacing.sm, flexShrink: 1}}>
        {text}
      </VUPlainText>
    </TouchableOpacity>
  );
}
