import {View} from 'react-native';
import {IconButtonSmallStroke} from '@/ui/buttons/IconButtonSmallStroke';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {useWritingGameData, type WritingMode} from './useWritingGameData';

type WritingGameMenuProps = {
  mode: WritingMode;
  isDisabled: boolean;
  onChoose: (mode: WritingMode) => void;
};

export function WritingGameMenu({mode, isDisabled, onChoose}: WritingGameMenuProps) {
  const {blueLight, common, neutralsLight} = useTheme().colors;
  const entries = useWritingGameData();
  return (
    <View style={{flexDirection: 'row', justifyContent: 'space-evenly'}}>
      {entries.map(entry => {
        const isActive = entry.mode === mode;
        const choose = () => onChoose(entry.mode);
        return (
          <PressableBase
            key={entry.mode}
            testID={`WritingGame.${entry.label}`}
            accessibilityRole="button"
            accessibilityLabel={entry.label}
            isChosen={isActive}
            isFullWidth={false}
            disabled={isDisabled}
            onPress={choose}
            style={[
              {flex: 1, alignItems: 'center', paddingVertical: spacing.none},
              // The icon fades by itself, and twice would be too much.
              isDisabled && {opacity: 1},
            ]}
          >
            <IconButtonSmallStroke
              image={isActive ? entry.activeImage : entry.image}
              alt={entry.label}
              borderColor={isActive ? blueLight[700] : neutralsLight[100]}
              backgroundColor={isActive ? blueLight[100] : common[50]}
              isDisabled={isDisabled}
              onPress={choose}
            />
            <VUText
              variant="body.sm.default"
              color={common[700]}
              style={{textAlign: 'center', opacity: isDisabled ? 0.3 : 1}}
            >
              {entry.label}
            </VUText>
          </PressableBase>
        );
      })}
    </View>
  );
}
