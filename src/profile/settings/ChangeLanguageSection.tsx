import {useNavigation} from '@react-navigation/native';
import {flagImages} from '@/images/flagImages';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData} from '@/store/selectors/languages';
import {useText} from '@/ui/texts/useLabels';
import {SettingsRows} from './SettingsRows';

export function ChangeLanguageSection() {
  const text = useText();
  const navigation = useNavigation();
  const {langCode = 'en', nativeLang = ''} = useAppSelector(selectNativeLanguageData) ?? {};
  return (
    <SettingsRows
      title={text('setting_txt_changeLanguage')}
      rows={[
        {
          testID: 'ProfileSettings.ChangeLanguage',
          label: nativeLang,
          image: (flagImages as Record<string, number | undefined>)[langCode],
          onPress: () =>
            navigation.navigate('course', {screen: 'course', params: {source_screen: 'settings'}}),
        },
      ]}
    />
  );
}
