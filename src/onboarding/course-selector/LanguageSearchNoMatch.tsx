import {View} from 'react-native';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';

/** Why a search shows nothing: the learner speaks the language, learns it already, or it is unknown. */
export function LanguageSearchNoMatch({
  searchTerm,
  testID,
  ownLanguageName = '',
  learningLanguageName = '',
}: {
  searchTerm: string;
  testID: string;
  ownLanguageName?: string;
  learningLanguageName?: string;
}) {
  const text = useText();
  const {common} = useTheme().colors;
  const term = searchTerm.trim();
  const message =
    (ownLanguageName && text('chooseCourse_txt_already_speak', ownLanguageName)) ||
    (learningLanguageName && text('iSpeak_txt_already_learning', learningLanguageName)) ||
    (term && text('chooseCourse_txt_no_match', term));
  if (!message) return null;
  return (
    <View testID={testID} style={{padding: spacing.lg}}>
      <VUText variant="label.lg" color={common[700]} style={{textAlign: 'center'}}>
        {message}
      </VUText>
    </View>
  );
}
