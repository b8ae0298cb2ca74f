import {View} from 'react-native';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {VUText} from '@/ui/typography/VUText';
import {GAME_TITLE_KEY_BY_TYPE, type GrammarGymSection} from '../file/grammarGymFile';

/** What a game is about, and which one it is. */
export function WorkoutGameName({game: {teach, type}}: {game: GrammarGymSection}) {
  const text = useText();
  const {common, neutralsDark} = useTheme().colors;
  return (
    <View style={{flex: 1}}>
      <VUText variant="label.md" color={common[700]}>
        {teach.heading}
      </VUText>
      <VUText variant="body.sm.default" color={neutralsDark[200]}>
        {text(GAME_TITLE_KEY_BY_TYPE[type])}
      </VUText>
    </View>
  );
}
