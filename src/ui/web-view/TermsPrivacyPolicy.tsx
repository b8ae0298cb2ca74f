import {View} from 'react-native';
import {VANTU_PRIVACY_POLICY_URL, VANTU_TERM_OF_USE_URL} from '@/platform/addresses';
import {openUrl} from '@/platform/system/links';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '../texts/useLabels';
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
  const text = useText();
  const {common} = useTheme().colors;
  const {baseView} = useViewStyles();
  const linkColor = color ?? common[700];
  const link = (key: LabelKey, address: string) => (
    <VUText
      color={linkColor}
      accessibilityRole="link"
      onPress={() => void openUrl(address).catch(() => undefined)}
      style={{textDecorationLine: 'underline'}}
      variant="caption.default"
    >
      {text(key)}
    </VUText>
  );
  return (
    <View testID="TermsPrivacyPolicy.AgreementText" style={[baseView, {marginTop: spacing.sm}]}>
      <VUText variant="caption.default" color={common[700]} style={{textAlign: 'center'}}>
        {hasAgreement ? text('txt_signup_create_account_agreeement') : null}{' '}
        {link('txt_term_of_use', VANTU_TERM_OF_USE_URL)}{' '}
        <VUText variant="caption.default" color={linkColor}>
          {text('to_txt')}
        </VUText>{' '}
        {link('purchase_txt_policy', VANTU_PRIVACY_POLICY_URL)}
      </VUText>
    </View>
  );
}
