import {View} from 'react-native';
import type {ScriptCell} from '@/content/script/scriptFile';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CharacterButtonTarget, CharacterPlaceholder} from './CharacterButtonTarget';
import {type ScriptSection, toRows} from './scriptSections';

const COLUMNS = 4;

/** A heading and its characters in rows. */
export function CharacterSection({
  section: {characters, title, description, level, separated},
  onPressItem,
  testID,
}: {
  section: ScriptSection;
  onPressItem: (cell: ScriptCell) => void;
  testID: string;
}) {
  const {blueLight, common} = useTheme().colors;
  return (
    <View
      testID={testID}
      style={[
        {width: '100%', gap: spacing.sm, paddingHorizontal: spacing.md, paddingTop: spacing.lg},
        separated && {
          borderTopWidth: 1,
          borderBottomWidth: 1,
          borderColor: blueLight[300],
          paddingBottom: spacing.lg,
        },
      ]}
    >
      <View testID={`${testID}.Header`} style={{gap: spacing.xs, paddingBottom: spacing.xs}}>
        <VUText
          variant={level === 'group' ? 'title.md' : 'title.sm'}
          color={common[700]}
          accessibilityRole="header"
        >
          {title}
        </VUText>
        {description ? (
          <VUText variant="body.md.default" color={common[550]}>
            {description}
          </VUText>
        ) : null}
      </View>
      {toRows(characters, COLUMNS).map(row => {
        const rowID = `${testID}.Row.${row[0]?.glyph}`;
        return (
          <View key={row[0]?.id} testID={rowID} style={{flexDirection: 'row', gap: spacing.sm}}>
            {row.map(cell => (
              <CharacterButtonTarget
                key={cell.id}
                testID={`${rowID}.Cell.${cell.glyph}`}
                glyph={cell.glyph}
                romanization={cell.romanization}
                onPress={() => onPressItem(cell)}
              />
            ))}
            {Array.from({length: COLUMNS - row.length}, (_, index) => (
              <CharacterPlaceholder
                // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
                key={index}
                testID={`${rowID}.Placeholder.${index}`}
              />
            ))}
          </View>
        );
      })}
    </View>
  );
}
