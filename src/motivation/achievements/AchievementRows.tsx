import type {ReactNode} from 'react';
import {View} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {radius} from '@/ui/theme/tokens';
import {AchievementItem} from './AchievementItem';
import type {AchievementDetail} from './achievementDetails';

type AchievementRowsProps = {
  details: readonly AchievementDetail[];
  /** After the last row. */
  footer?: ReactNode;
};

/** Badges in one frame. */
export function AchievementRows({details, footer}: AchievementRowsProps) {
  const {background, neutralsLight} = useTheme().colors;
  const line = {borderTopWidth: 1, borderTopColor: background[100]};
  return (
    <View
      style={{
        width: '100%',
        borderWidth: 1,
        borderColor: neutralsLight[200],
        borderRadius: radius.md,
      }}
    >
      {details.map((detail, index) => (
        <View key={detail.name} style={index > 0 && line}>
          <AchievementItem {...detail} />
        </View>
      ))}
      {footer ? <View style={line}>{footer}</View> : null}
    </View>
  );
}
