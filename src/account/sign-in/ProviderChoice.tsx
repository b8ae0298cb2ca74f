import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {showOfflineAlertIfNeeded} from '@/backend/offlineAlert';
import {ImageAssets} from '@/images/imageAssets';
import {isIOS} from '@/platform/platformConstant';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {selectChoices} from '@/store/slices/storage';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {TermsPrivacyPolicy} from '@/ui/web-view/TermsPrivacyPolicy';
import {leaveAuthQuitSignupConfirmed, leaveAuthQuitSignupModalOpened} from '../auth/breadcrumbs';
import {
  isGoogleLoginButtonVisible,
  startAppleLogin,
  startFacebookLogin,
  startGoogleLogin,
} from '../auth/providerSignIn';
import {appleKit} from '../sign-in-kits/apple';
import {ButtonSocialLogin} from './ButtonSocialLogin';
import {ErrorLabelContainer} from './ErrorLabelContainer';
import {MarketingOptIn} from './MarketingOptIn';

const PICTURE_SIDE = 200;
/** On a short screen the picture gives way to the buttons. */
const SMALLEST_PICTURE_SIDE = 88;

/** The first half of the auth screen: with whose help does the learner sign in? */
export function ProviderChoice({
  isLogin,
  onEmailPress,
  onQuit,
}: {
  isLogin: boolean;
  onEmailPress: () => void;
  onQuit: () => void;
}) {
  const text = useText();
  const {common} = useTheme().colors;
  const {message} = useAppSelector(uiSelectors.selectErrorMessage);
  const isGoogleVisible = isGoogleLoginButtonVisible(useAppSelector(selectLanguageCourses));
  const {start, startApple} = useProviders(isLogin);

  return (
    <VUSafeContainerView testID="AuthScene">
      <QuittableBar onQuit={onQuit} />
      <ScrollView
        bounces={false}
        contentContainerStyle={{flexGrow: 1, paddingHorizontal: spacing.md}}
      >
        <View
          testID="AuthScene.RegistrationHeader.Default"
          style={{flexGrow: 1, alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.md}}
        >
          <VUText
            variant="title.md"
            color={common[700]}
            testID="AuthScene.Title"
            accessibilityRole="header"
            style={{textAlign: 'center'}}
          >
            {text(isLogin ? 'txt_login_title' : 'txt_signup_title')}
          </VUText>
          <VUText
            variant="body.md.default"
            color={common[550]}
            testID="AuthScene.Description"
            style={{textAlign: 'center'}}
          >
            {text(isLogin ? 'txt_login_desc' : 'txt_signup_desc')}
          </VUText>
          <ImageBase
            source={ImageAssets.VANTU_ZULI_SIGNUP}
            alt="Registration Cover"
            testID="AuthScene.SignupImage"
            resizeMode="contain"
            style={{
              flexGrow: 1,
              flexBasis: SMALLEST_PICTURE_SIDE,
              minHeight: SMALLEST_PICTURE_SIDE,
              maxHeight: PICTURE_SIDE,
              width: PICTURE_SIDE,
              marginVertical: 'auto',
            }}
          />
        </View>
        <View style={{gap: spacing.sm}}>
          <ButtonSocialLogin
            testID="AuthScene.socialButton.facebook"
            title={text('login_txt_facebook_login')}
            image={ImageAssets.ICON_FACEBOOK}
            onPress={() => start(startFacebookLogin)}
          />
          {isGoogleVisible ? (
            <ButtonSocialLogin
              testID="AuthScene.socialButton.google"
              title={text('login_txt_google_login')}
              image={ImageAssets.ICON_GOOGLE}
              onPress={() => start(startGoogleLogin)}
            />
          ) : null}
          {isIOS ? (
            <ButtonSocialLogin
              testID="AuthScene.socialButton.apple"
              title={text('login_btn_apple')}
              image={ImageAssets.ICON_APPLE}
              onPress={startApple}
            />
          ) : null}
          <ButtonSocialLogin
            testID="AuthScene.EmailSignupButton"
            title={text(isLogin ? 'btn_log_in_with_email' : 'txt_sign_up_with_email')}
            onPress={onEmailPress}
          />
          <MarketingOptIn />
          <ErrorLabelContainer message={message} testID="AuthScene.Error" />
          <TermsPrivacyPolicy hasAgreement />
        </View>
      </ScrollView>
    </VUSafeContainerView>
  );
}

function useProviders(isLogin: boolean) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {name} = useAppSelector(selectChoices);

  const start = (signIn: (isLogin: boolean, name: string) => AppThunk<Promise<void>>) =>
    void showOfflineAlertIfNeeded(
      () => void dispatch(signIn(isLogin, name)),
      text('modal_txt_internet_offline'),
    );

  const startApple = async () => {
    if (await appleKit.isSupported()) {
      start(startAppleLogin);
      return;
    }
    const message = text('apple_auth_not_supported');
    dispatch(uiActions.setTriggerError({code: message, message}));
  };

  return {start, startApple};
}

/** Closing asks first: behind a sign-up lie the learner's answers. */
function QuittableBar({onQuit}: {onQuit: () => void}) {
  const text = useText();
  const {getState} = useAppStore();
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <TopAppBar
        testID="AuthScene.TopAppBar"
        leadingImage={ImageAssets.NEW_ICON_CLOSE}
        onBackBtnPress={() => {
          leaveAuthQuitSignupModalOpened(selectLanguageState(getState()));
          setAsking(true);
        }}
      />
      <BottomSheetOptions
        variant="basic"
        testID="AuthScene.QuitSheet"
        isOpen={isAsking}
        onClose={() => setAsking(false)}
        title={text('title_modal_quit_signup')}
        content={text('txt_modal_quit_signup')}
        primaryBtnText={text('btn_quit')}
        secondaryBtnText={text('btn_cancel')}
        onPrimaryBtnPress={() => {
          leaveAuthQuitSignupConfirmed(selectLanguageState(getState()));
          onQuit();
        }}
      />
    </>
  );
}
