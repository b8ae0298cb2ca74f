import {View} from 'react-native';
import {VUTickIcon} from '@/ui/inputs/VUTickIcon';

/** Lets automated runs solve the step. It takes no room. */
export function SkipTick({onPress}: {onPress?: () => void}) {
  return (
    <View style={{position: 'absolute', top: 0, alignSelf: 'center', zIndex: 1}}>
      <VUTickIcon testID="GameSkipButton" onPress={onPress} />
    </View>
  );
}
