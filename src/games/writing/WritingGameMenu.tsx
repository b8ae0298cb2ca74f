import {View} from 'react-native';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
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
        return (
          <PressableBase
            key={entry.mode}
            testID={`WritingGame.${entry.label}`}
            accessibilityRole="button"
            accessibilityLabel={entry.label}
            isChosen={isActive}
            isFullWidth={false}
            disabled={isDisabled}
            onPress={() => onChoose(entry.mode)}
            style={{flex: 1, alignItems: 'center', paddingVertical: spacing.none}}
          >
            <View
              style={{
                width: icon.xxl,
                height: icon.xxl,
                alignItems: 'center',
                justifyContent: 'center',
                marginVertical: spacing.sm,
                borderWidth: 2,
                borderRadius: radius.base,
                borderColor: isActive ? blueLight[700] : neutralsLight[100],
                backgroundColor: isActive ? blueLight[100] : common[50],
              }}
            >
              <ImageBase
                source={isActive ? entry.activeImage : entry.image}
                style={{width: icon.md, height: icon.md}}
              />
            </View>
            <VUText variant="body.sm.default" color={common[700]} style={{textAlign: 'center'}}>
              {entry.label}
            </VUText>
          </PressableBase>
        );
      })}
    </View>
  );
}
