import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {radius} from '@/ui/theme/tokens';

/** Leads the learner to an avatar that was won. Lies at the corner of its parent. */
export function AvatarDot({testID, offset = 0}: {testID: string; offset?: number}) {
  const {error} = useTheme().colors;
  return (
    <View
      testID={testID}
      pointerEvents="none"
      style={{
        position: 'absolute',
        top: offset,
        right: offset,
        width: 10,
        height: 10,
        borderRadius: radius.round,
        backgroundColor: error[450],
      }}
    />
  );
}
