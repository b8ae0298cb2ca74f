import {useDeferredValue, useState} from 'react';
import {ScrollView, View} from 'react-native';
import type {ScriptCell} from '@/content/script/scriptFile';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {CharacterSection} from './CharacterSection';
import {ModalScriptDetail} from './ModalScriptDetail';
import type {ScriptSection} from './scriptSections';
import {useScriptScreen} from './useScriptScreen';

const FIRST_SECTIONS = 3;

/** Every letter of the script that the learner learns, to see and to hear. */
export function ScriptTabRoute() {
  return <ScriptScreen {...useScriptScreen()} />;
}

type ScriptScreenProps = ReturnType<typeof useScriptScreen> & {columns?: number; testID?: string};

export function ScriptScreen({
  sections,
  title,
  columns,
  selected,
  onPressCharacter,
  onCloseDetail,
  onPlayAudio,
  testID = 'ScriptScreen',
  ...detail
}: ScriptScreenProps) {
  const {common} = useTheme().colors;
  // The sheet keeps its content on its way out.
  const [shown, setShown] = useState(selected);
  if (selected && selected !== shown) setShown(selected);

  return (
    <View testID={testID} style={{flex: 1, backgroundColor: common[50]}}>
      <TopAppBar
        testID={`${testID}.TopAppBar`}
        title={title}
        hasStandardNavHeight
        haveBottomBorder
      />
      <ScriptContentList
        testID={`${testID}.Content`}
        sections={sections}
        columns={columns}
        onPressItem={onPressCharacter}
      />
      <BottomSheetLarge
        testID={`${testID}.DetailSheet`}
        isOpen={!!selected}
        onClose={onCloseDetail}
      >
        {shown ? (
          <ModalScriptDetail
            {...detail}
            testID={`${testID}.Detail`}
            glyph={shown.glyph}
            romanization={shown.romanization}
            soundInScript={shown.soundInScript}
            toneClass={shown.toneClass}
            onClose={onCloseDetail}
            onPlayAudio={shown.audio ? onPlayAudio : undefined}
          />
        ) : null}
      </BottomSheetLarge>
    </View>
  );
}

type ScriptContentListProps = {
  sections: readonly ScriptSection[];
  columns?: number;
  onPressItem: (cell: ScriptCell) => void;
  testID?: string;
};

export function ScriptContentList({
  sections,
  columns,
  onPressItem,
  testID = 'ScriptContentList',
}: ScriptContentListProps) {
  // What fills the screen comes first.
  const hasAnswered = useDeferredValue(true, false);
  return (
    <ScrollView
      testID={testID}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{paddingBottom: spacing.xxxl}}
    >
      {(hasAnswered ? sections : sections.slice(0, FIRST_SECTIONS)).map(section => (
        <CharacterSection
          key={section.labelKey}
          testID={`${testID}.Section.${section.labelKey}`}
          section={section}
          columns={columns}
          onPressItem={onPressItem}
        />
      ))}
    </ScrollView>
  );
}
