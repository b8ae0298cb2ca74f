import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {ImageBase} from '../pictures/ImageBase';
import {useTheme} from '../theme/theme';
import {icon} from '../theme/tokens';
import {VUText} from '../typography/VUText';

export type TrailingItemType = 'checkbox' | 'icon' | 'textIcon';

const SIZE = {width: icon.md, height: icon.md};

export function ListTrailingItem({
  type,
  checked = false,
  label = '',
}: {
  type: TrailingItemType;
  checked?: boolean;
  label?: string;
}) {
  const {common} = useTheme().colors;
  const arrow = (
    <ImageBase source={ImageAssets.NEW_ICON_ARROW_RIGHT} alt="navigation arrow" style={SIZE} />
  );
  if (type === 'checkbox') {
    return checked ? (
      <ImageBase source={ImageAssets.CHECKED_CHECKBOX} alt="Checked checkbox" style={SIZE} />
    ) : (
      <ImageBase source={ImageAssets.UNCHECKED_CHECKBOX} alt="Unchecked checkbox" style={SIZE} />
    );
  }
  if (type === 'icon') return arrow;
  if (!label) return null;
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', justifyContent: 'center'}}>
      <VUText variant="body.sm.default" color={common[550]}>
        {label}
      </VUText>
      {arrow}
    </View>
  );
}
