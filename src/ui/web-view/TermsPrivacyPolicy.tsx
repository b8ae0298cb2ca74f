import {View} from 'react-native';
import {openUrl} from '@/platform/links';
import {VANTU_PRIVACY_POLICY_URL, VANTU_TERM_OF_USE_URL} from '@/platform/makerPages';
import {useAppSelector} from '@/store/hooks';
import {selectGlobalLabels} from '@/store/slices/global';
import {getLabel} from '../texts/getLabel';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {useViewStyles} from '../theme/viewStyles';
import {VUText} from '../typography/VUText';

/** The links to the terms of use and the privacy policy, after the sentence of consent if asked. */
export function TermsPrivacyPolicy({
  hasAgreement = false,
  color,
}: {
  hasAgreement?: boolean;
  color?: string;
}) {
  const labels = useAppSelector(selectGlobalLabels);
  const {common} = useTheme().colors;
  const {baseView} = useViewStyles();
  const linkColor = color ?? common[700];
  const link = (key: string, address: string) => (
    <VUText
      color={linkColor}
      accessibilityRole="link"
      onPress={() => void openUrl(address).catch(() => undefined)}
      style={{textDecorationLine: 'underline'}}
      variant="caption.default"
    >
      {getLabel(labels, key)}
    </VUText>
  );
  return (
    <View testID="TermsPrivacyPolicy.AgreementText" style={[baseView, {marginTop: spacing.sm}]}>
      <VUText variant="caption.default" color={common[700]} style={{textAlign: 'center'}}>
        {hasAgreement ? getLabel(labels, 'txt_signup_create_account_agreeement') : null}{' '}
        {link('txt_term_of_use', VANTU_TERM_OF_USE_URL)}{' '}
        <VUText variant="caption.default" color={linkColor}>
          {getLabel(labels, 'to_txt')}
        </VUText>{' '}
        {link('purchase_txt_policy', VANTU_PRIVACY_POLICY_URL)}
      </VUText>
    </View>
  );
}
