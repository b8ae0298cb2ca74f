import {Switch, type SwitchProps} from 'react-native';
import {useTheme} from '../theme/theme';

export function SwitchBase(props: SwitchProps) {
  const {alpha, brand, common} = useTheme().colors;
  const browserThumb = {activeThumbColor: common[50]};
  return (
    <Switch
      {...props}
      {...browserThumb}
      trackColor={{false: alpha[8], true: brand[500]}}
      thumbColor={common[50]}
    />
  );
}
