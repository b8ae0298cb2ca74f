import {FlashList} from '@shopify/flash-list';
import {View} from 'react-native';
import {PRIVACY_POLICY_LIST} from '@/account/legal/privacyPolicy';
import {PRIVACY_POLICY_LIST_CHINESE} from '@/account/legal/privacyPolicyChinese';
import {TERM_OF_USE_LIST} from '@/account/legal/termsOfUse';
import {TERM_OF_USE_LIST_CHINESE} from '@/account/legal/termsOfUseChinese';
import type {LegalSection} from '@/account/legal/types';
import {getIsNativeLangIsChinese} from '@/lib/languages';
import {SettingsNavigationBar} from '@/motivation/top-bar/SettingsNavigationBar';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {appBoldFontFamily} from '@/ui/theme/olderLayout';
import {spacing} from '@/ui/theme/tokens';
import {VUPlainText} from '@/ui/typography/VUPlainText';

type LegalPageProps = {navigation: {goBack: () => void}};

export function PrivacyPolicy({navigation}: LegalPageProps) {
  return (
    <LegalPage
      titleKey="purchase_txt_policy"
      english={PRIVACY_POLICY_LIST}
      chinese={PRIVACY_POLICY_LIST_CHINESE}
      onBack={navigation.goBack}
    />
  );
}

export function TermOfUse({navigation}: LegalPageProps) {
  return (
    <LegalPage
      titleKey="txt_term_of_use"
      english={TERM_OF_USE_LIST}
      chinese={TERM_OF_USE_LIST_CHINESE}
      onBack={navigation.goBack}
    />
  );
}

function LegalPage({
  titleKey,
  english,
  chinese,
  onBack,
}: {
  titleKey: LabelKey;
  english: readonly LegalSection[];
  chinese: readonly LegalSection[];
  onBack: () => void;
}) {
  const text = useText();
  const isChinese = getIsNativeLangIsChinese(useAppSelector(selectNativeLanguageCode));
  return (
    <VUSafeContainerView ignoreBottomPadding>
      <SettingsNavigationBar title={text(titleKey)} goPreviousScene={onBack} />
      <FlashList
        data={isChinese ? chinese : english}
        renderItem={({item}) => <ShowTermOfUserAndPrivacy {...item} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{padding: spacing.md, paddingBottom: spacing.xxxl}}
      />
    </VUSafeContainerView>
  );
}

export function ShowTermOfUserAndPrivacy({title, text}: LegalSection) {
  return (
    <View style={{paddingBottom: spacing.md, gap: spacing.sm}}>
      {title ? (
        <VUPlainText
          accessibilityRole="header"
          customStyle={{fontFamily: appBoldFontFamily, fontSize: 20, lineHeight: 25}}
        >
          {title}
        </VUPlainText>
      ) : null}
      {text ? <VUPlainText customStyle={{fontSize: 16, lineHeight: 25}}>{text}</VUPlainText> : null}
    </View>
  );
}
