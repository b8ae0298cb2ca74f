import {Switch, type SwitchProps} from 'react-native';
import {useTheme} from '../theme/theme';
import {useOwnValue} from './useOwnValue';

export function SwitchBase({value, onValueChange, ...props}: SwitchProps) {
  const [isOn, setOn] = useOwnValue(value, onValueChange as (isOn?: boolean) => unknown);
  const {alpha, brand, common} = useTheme().colors;
  const browserThumb = {activeThumbColor: common[50]};
  return (
    <Switch
      {...props}
      value={isOn}
      onValueChange={setOn}
      {...browserThumb}
      trackColor={{false: alpha[8], true: brand[500]}}
      thumbColor={common[50]}
    />
  );
}
