import type {ComponentProps} from 'react';
import {View} from 'react-native';
import {ListInset} from '@/ui/lists/ListInset';
import {useTheme} from '@/ui/theme/theme';
import {radius} from '@/ui/theme/tokens';
import {LabelLarge} from '@/ui/typography/LabelLarge';

export type SettingsRow = ComponentProps<typeof ListInset> & {testID: string; isHidden?: boolean};

/** A card of rows under its heading. */
export function SettingsRows({title, rows}: {title?: string; rows: readonly SettingsRow[]}) {
  const {neutralsLight} = useTheme().colors;
  const shown = rows.filter(row => !row.isHidden);
  return (
    <View>
      {title ? <LabelLarge label={title} /> : null}
      <View style={{borderRadius: radius.md, overflow: 'hidden'}}>
        {shown.map(({isHidden, ...row}, index) => (
          <ListInset
            key={row.testID}
            backgroundColor={neutralsLight[100]}
            isShowWhiteLine={index < shown.length - 1}
            {...row}
          />
        ))}
      </View>
    </View>
  );
}
