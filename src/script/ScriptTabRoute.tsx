import {useDeferredValue, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {BottomSheetLarge} from '@/ui/sheets/BottomSheetLarge';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {CharacterSection} from './CharacterSection';
import {ModalScriptDetail} from './ModalScriptDetail';
import {useScriptScreen} from './useScriptScreen';

const FIRST_SECTIONS = 3;

/** Every letter of the script that the learner learns, to see and to hear. */
export function ScriptTabRoute() {
  const {sections, title, selected, onPressCharacter, onCloseDetail, onPlayAudio, ...detail} =
    useScriptScreen();
  const {common} = useTheme().colors;
  // The sheet keeps its content on its way out.
  const [shown, setShown] = useState(selected);
  if (selected && selected !== shown) setShown(selected);
  // What fills the screen comes first.
  const hasAnswered = useDeferredValue(true, false);

  return (
    <View testID="ScriptScreen" style={{flex: 1, backgroundColor: common[50]}}>
      <TopAppBar
        testID="ScriptScreen.TopAppBar"
        title={title}
        hasStandardNavHeight
        haveBottomBorder
      />
      <ScrollView
        testID="ScriptScreen.Content"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{paddingBottom: spacing.xxxl}}
      >
        {(hasAnswered ? sections : sections.slice(0, FIRST_SECTIONS)).map(section => (
          <CharacterSection
            key={section.labelKey}
            testID={`ScriptScreen.Content.Section.${section.labelKey}`}
            section={section}
            onPressItem={onPressCharacter}
          />
        ))}
      </ScrollView>
      <BottomSheetLarge
        testID="ScriptScreen.DetailSheet"
        isOpen={!!selected}
        onClose={onCloseDetail}
      >
        {shown ? (
          <ModalScriptDetail
            {...detail}
            testID="ScriptScreen.Detail"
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
