import {TouchableOpacity, View} from 'react-native';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {hasTesterHelp} from '@/platform/app/automation';
import {isScreenshotsApp} from '@/store/edition';
import {Glyph} from '../pictures/Glyph';
import {colorTokens} from '../theme/colors';

const isForTests = hasTesterHelp && (isAppInTestingStage() || isScreenshotsApp());

/** A button that solves a step for test runs. Learners don't have it, not even unseen. */
export function VUTickIcon({
  onPress,
  size = 15,
  color,
  testID,
}: {
  onPress?: () => void;
  size?: number;
  color?: string;
  testID?: string;
}) {
  if (!isForTests) return null;
  const isCentered = !color || color === colorTokens.greenLight[700];
  return (
    <TouchableOpacity
      testID={testID}
      onPress={onPress}
      style={isCentered && {alignSelf: 'center'}}
      accessible={false}
    >
      <View style={{opacity: 0}}>
        <Glyph name="check" size={size} color={color} />
      </View>
    </TouchableOpacity>
  );
}
