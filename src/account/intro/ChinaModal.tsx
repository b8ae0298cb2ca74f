import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {CHINA_PRIVACY_POLICY_URL, CHINA_TERM_OF_USE_URL} from '@/platform/addresses';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {getIsShowChinaTouModal, updateIsShowChinaTouModal} from '@/store/slices/localSettings';
import {VUButton} from '@/ui/buttons/VUButton';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {appBoldFontFamily} from '@/ui/theme/olderLayout';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUPlainText} from '@/ui/typography/VUPlainText';
import {WebViewModal} from '@/ui/web-view/WebViewModal';

/** The consent page, then what declining means, then closed until "Get started!". */
const CLOSED = 2;
/** The face has no Chinese characters; those go by the weight. */
const BOLD = {fontFamily: appBoldFontFamily, fontWeight: 'bold'} as const;

/** In China the app may only be used after its reader has agreed to the terms. These texts are fixed. */
export function ChinaModal({
  currentChinaTouModal,
  setCurrentChinaTouModal,
}: {
  currentChinaTouModal: number;
  setCurrentChinaTouModal: (page: number) => void;
}) {
  const dispatch = useAppDispatch();
  const {brand, common} = useTheme().colors;
  const isConsentPending = useAppSelector(getIsShowChinaTouModal);
  const [displayingURL, setDisplayingURL] = useState('');

  const decline = () => {
    leaveOnboardingBreadcrumb('Onboarding: ChinaModal ToU disagreed', {currentChinaTouModal});
    setCurrentChinaTouModal(currentChinaTouModal + 1);
  };
  const agree = () => {
    leaveOnboardingBreadcrumb('Onboarding: ChinaModal ToU agreed', {currentChinaTouModal});
    dispatch(updateIsShowChinaTouModal(false));
  };
  const link = (title: string, address: string) => (
    <VUPlainText
      accessibilityRole="link"
      onPress={() => setDisplayingURL(address)}
      customStyle={{color: brand[500], textDecorationLine: 'underline'}}
    >
      {title}
    </VUPlainText>
  );

  return (
    <ModalBase
      isOpen={isConsentPending && currentChinaTouModal !== CLOSED}
      transparent={false}
      animationPreset="slide"
      onClose={decline}
    >
      <VUSafeContainerView testID="ChinaModal">
        <VUPlainText customStyle={[BOLD, {textAlign: 'center', paddingVertical: spacing.md}]}>
          Vantu 用户协议及隐私政策声明
        </VUPlainText>
        <ScrollView contentContainerStyle={{padding: spacing.md, gap: spacing.md}}>
          {currentChinaTouModal === 0 ? (
            <>
              <VUPlainText customStyle={[BOLD, {fontSize: 24}]}>欢迎使用 Vantu！</VUPlainText>
              <VUPlainText>
                使用Vantu需要您同意用户协议和隐私政策，否则我们无法为您提供服务。请您仔细阅读下方政策中的条款后再点击“同意”前往下一
                步。如果您选择“不同意”，您将无法使用 Vantu
              </VUPlainText>
            </>
          ) : (
            <VUPlainText>
              :如果您不同意本用户协议和隐私政策 很遗憾我们将无法继续为您提供服务。
            </VUPlainText>
          )}
          <VUPlainText>您可以阅读完整版 </VUPlainText>
          <View style={{flexDirection: 'row', gap: spacing.xs}}>
            {link('用户协议', CHINA_TERM_OF_USE_URL)}
            <VUPlainText>和</VUPlainText>
            {link('隐私政策', CHINA_PRIVACY_POLICY_URL)}
          </View>
        </ScrollView>
        <View style={{flexDirection: 'row', justifyContent: 'center', gap: spacing.md}}>
          <VUButton
            testID="ChinaModal.Decline"
            onPress={decline}
            style={{minWidth: 140, backgroundColor: common[50], borderColor: brand[500]}}
          >
            不同意
          </VUButton>
          <VUButton testID="ChinaModal.Agree" onPress={agree} style={{minWidth: 140}}>
            同意
          </VUButton>
        </View>
        <WebViewModal
          displayingURL={displayingURL}
          onCloseButtonPress={() => setDisplayingURL('')}
        />
      </VUSafeContainerView>
    </ModalBase>
  );
}
