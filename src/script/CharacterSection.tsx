import {View} from 'react-native';
import type {ScriptCell} from '@/content/script/scriptFile';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {CharacterButtonTarget, CharacterPlaceholder} from './CharacterButtonTarget';
import {type ScriptSection, toRows} from './scriptSections';

type CharacterSectionProps = {
  section: ScriptSection;
  columns?: number;
  onPressItem: (cell: ScriptCell) => void;
  testID?: string;
};

/** A heading and its characters in rows. */
export function CharacterSection({
  section: {characters, title, description, level, separated},
  columns = 4,
  onPressItem,
  testID = 'CharacterSection',
}: CharacterSectionProps) {
  const {blueLight} = useTheme().colors;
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
      <ContentSectionHeader
        testID={`${testID}.Header`}
        title={title}
        text={description}
        variant={level}
      />
      {toRows(characters, columns).map(row => (
        <CharacterTableRow
          key={row[0]?.id}
          testID={`${testID}.Row.${row[0]?.glyph}`}
          items={row}
          columns={columns}
          onPressItem={onPressItem}
        />
      ))}
    </View>
  );
}

type ContentSectionHeaderProps = {
  title: string;
  text?: string;
  variant?: ScriptSection['level'];
  testID?: string;
};

export function ContentSectionHeader({
  title,
  text,
  variant = 'sub',
  testID,
}: ContentSectionHeaderProps) {
  const {common} = useTheme().colors;
  return (
    <View testID={testID} style={{gap: spacing.xs, paddingBottom: spacing.xs}}>
      <VUText
        variant={variant === 'group' ? 'title.md' : 'title.sm'}
        color={common[700]}
        accessibilityRole="header"
      >
        {title}
      </VUText>
      {text ? (
        <VUText variant="body.md.default" color={common[550]}>
          {text}
        </VUText>
      ) : null}
    </View>
  );
}

type CharacterTableRowProps = Pick<CharacterSectionProps, 'columns' | 'onPressItem' | 'testID'> & {
  items: readonly ScriptCell[];
};

/** A short row is filled up, so that its characters are as wide as all others. */
export function CharacterTableRow({
  items,
  columns = 4,
  onPressItem,
  testID = 'CharacterTableRow',
}: CharacterTableRowProps) {
  return (
    <View testID={testID} style={{flexDirection: 'row', gap: spacing.sm}}>
      {items.map(cell => (
        <CharacterButtonTarget
          key={cell.id}
          testID={`${testID}.Cell.${cell.glyph}`}
          glyph={cell.glyph}
          romanization={cell.romanization}
          onPress={() => onPressItem(cell)}
        />
      ))}
      {Array.from({length: columns - items.length}, (_, index) => (
        <CharacterPlaceholder
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
          key={index}
          testID={`${testID}.Placeholder.${index}`}
        />
      ))}
    </View>
  );
}
