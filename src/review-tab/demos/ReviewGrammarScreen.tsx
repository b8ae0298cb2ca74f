import {useNavigation} from '@react-navigation/native';
import {ScrollView, View} from 'react-native';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

const COLUMNS = ['Pronoun', 'Language', 'Transcript'];
const CELLS = Array.from({length: 28}, (_, place) => COLUMNS[place] ?? '');

/** The layout of a grammar table, without a language in it. Only a link leads here. */
export function ReviewGrammarScreen() {
  const navigation = useNavigation();
  const {common, neutralsLight} = useTheme().colors;
  return (
    <VUSafeContainerView testID="ReviewGrammarScene">
      <NavigationBar
        title="Grammar"
        isHidePoints
        isProfileIconHidden
        onBackButtonPress={() => navigation.goBack()}
      />
      <ScrollView contentContainerStyle={{gap: spacing.sm, padding: spacing.md}}>
        <VUText variant="title.md" color={common[700]} accessibilityRole="header">
          Pronoun
        </VUText>
        <VUText variant="label.md" color={common[700]}>
          Example
        </VUText>
        <View style={{flexDirection: 'row', flexWrap: 'wrap'}}>
          {CELLS.map((cell, place) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
              key={place}
              style={{
                width: `${100 / COLUMNS.length}%`,
                minHeight: 32,
                padding: spacing.xs,
                borderWidth: 1,
                borderColor: neutralsLight[200],
              }}
            >
              <VUText variant="body.sm.default" color={common[700]}>
                {cell}
              </VUText>
            </View>
          ))}
        </View>
        <VUText variant="label.md" color={common[700]}>
          Explanation
        </VUText>
        <VUText variant="body.md.default" color={common[700]}>
          This is a description
        </VUText>
      </ScrollView>
    </VUSafeContainerView>
  );
}
