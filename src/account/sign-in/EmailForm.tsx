import {useEffect, useRef, useState} from 'react';
import {KeyboardAvoidingView, ScrollView, Text, type TextInput, View} from 'react-native';
import {leaveOnboardingBreadcrumb} from '@/backend/errors/onboardingBreadcrumbs';
import {showOfflineAlertIfNeeded} from '@/backend/offlineAlert';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {isEmailValid} from '@/lib/text';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {InputText} from '@/ui/inputs/InputText';
import {InputType} from '@/ui/inputs/inputType';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {TermsPrivacyPolicy} from '@/ui/web-view/TermsPrivacyPolicy';
import {
  sendForgotPasswordEmail,
  startEmailLogin,
  startEmailRegistration,
} from '../auth/emailSignIn';
import {EMAIL_REQUIRED} from '../auth/errors';
import {CheckYourEmail} from './CheckYourEmail';
import {ErrorLabelContainer} from './ErrorLabelContainer';
import {MarketingOptIn} from './MarketingOptIn';

export type Credentials = {name: string; email: string; password: string};
type ResetLink = {isLinkSent: boolean; onLinkSent: () => void};

/** The second half of the auth screen. What was typed is kept by the screen. */
export function EmailForm({
  isLogin,
  credentials,
  onChange,
  onBack,
  onLoginPress,
  ...resetLink
}: {
  isLogin: boolean;
  credentials: Credentials;
  onChange: (change: Partial<Credentials>) => void;
  onBack: () => void;
  onLoginPress: () => void;
} & ResetLink) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common, primary} = useTheme().colors;
  const {message} = useAppSelector(uiSelectors.selectErrorMessage);
  const nameField = useRef<TextInput>(null);
  const emailField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  // Keyboards like to add a blank after an address that they complete.
  const email = credentials.email.replace(/\s/g, '');
  const {name, password} = credentials;
  const {isSubmitting, submit} = useSubmission();
  const isEnabled = !!password && isEmailValid(email) && !isSubmitting;

  useEffect(() => {
    dispatch(logScreenViewEvent(ScreenNames.SIGN_UP_EMAIL_FORM_SCREEN));
  }, [dispatch]);

  const onContinue = () => {
    if (!isEnabled) return;
    if (!isLogin && !name) {
      nameField.current?.focus();
      return;
    }
    submit(() =>
      dispatch(
        isLogin ? startEmailLogin(email, password) : startEmailRegistration(name, email, password),
      ),
    );
  };

  const title = text(isLogin ? 'btn_log_in_with_email' : 'txt_sign_up_with_email');
  const action = text(isLogin ? 'login_txt_title' : 'sign_up_txt_title');
  return (
    <VUSafeContainerView testID="AuthScene">
      <NavigationBar
        testID="AuthScene.Register"
        backgroundColor={common[50]}
        leftIcon={ImageAssets.ICON_ARROW_LEFT}
        onBackButtonPress={onBack}
        title={title}
        isHidePoints
        isProfileIconHidden
      />
      <KeyboardAvoidingView behavior="padding" style={{flex: 1}}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{padding: spacing.md, paddingTop: spacing.sm, gap: spacing.xs}}
        >
          {isLogin ? null : (
            <InputText
              ref={nameField}
              testID="AuthScene.NameInput"
              label={text('login_field_name')}
              placeholder={text('login_field_name')}
              inputIcon={ImageAssets.ICON_PERSON_OUTLINE}
              inputType={InputType.GENERAL}
              inputValue={name}
              onChangeText={value => onChange({name: value})}
              autoComplete="name"
              autoCapitalize="words"
              returnKeyType="next"
              onSubmitEditing={() => emailField.current?.focus()}
            />
          )}
          <InputText
            ref={emailField}
            testID="AuthScene.EmailInput"
            label={text('login_field_email')}
            placeholder={text('login_field_email')}
            inputIcon={ImageAssets.ICON_EMAIL_OUTLINE}
            inputType={InputType.GENERAL}
            inputValue={credentials.email.toLowerCase()}
            onChangeText={value => onChange({email: value})}
            autoComplete="email"
            autoCapitalize="none"
            keyboardType="email-address"
            returnKeyType="next"
            onSubmitEditing={() => passwordField.current?.focus()}
          />
          <InputText
            ref={passwordField}
            testID="AuthScene.PasswordInput"
            label={text('login_field_password')}
            placeholder={text('login_field_password')}
            inputIcon={ImageAssets.ICON_LOCK_CLOSED_OUTLINE}
            inputType={InputType.PASSWORD}
            inputValue={password}
            onChangeText={value => onChange({password: value})}
            autoComplete={isLogin ? 'current-password' : 'new-password'}
            returnKeyType="go"
            onSubmitEditing={onContinue}
          />
          {isLogin ? null : <MarketingOptIn />}
          <ErrorLabelContainer message={message} testID="AuthScene.Error" />
          <ButtonLarge
            labelVariant="label.lg"
            disabled={!isEnabled}
            testID="AuthScene.LoginButton"
            onPress={onContinue}
            style={{marginTop: spacing.sm}}
          >
            <Text testID="AuthScene.LoginBtnText">{action}</Text>
          </ButtonLarge>
          {isLogin ? (
            <ForgotPassword email={email} {...resetLink} />
          ) : (
            <View
              style={{
                flexDirection: 'row',
                flexWrap: 'wrap',
                alignItems: 'center',
                justifyContent: 'center',
              }}
            >
              <VUText
                variant="label.md"
                color={common[700]}
                testID="AuthScene.AlreadyRegisteredLabel"
              >
                {text('already_register_txt')}
              </VUText>
              <PressableBase
                testID="AuthScene.LoginLink"
                accessibilityRole="link"
                isFullWidth={false}
                onPress={onLoginPress}
                style={{padding: spacing.xs, minHeight: 48, justifyContent: 'center'}}
              >
                <VUText variant="label.md" color={primary[500]} style={{fontWeight: 'bold'}}>
                  {text('login_txt_title')}
                </VUText>
              </PressableBase>
            </View>
          )}
          <TermsPrivacyPolicy hasAgreement />
        </ScrollView>
      </KeyboardAvoidingView>
    </VUSafeContainerView>
  );
}

/** One request at a time, and none without internet. */
function useSubmission() {
  const text = useText();
  const [isSubmitting, setSubmitting] = useState(false);
  const isRunning = useRef(false);

  const submit = (request: () => Promise<void>) =>
    void showOfflineAlertIfNeeded(async () => {
      // Set at once: a second tap may come before the button is drawn as disabled.
      if (isRunning.current) return;
      isRunning.current = true;
      setSubmitting(true);
      await request();
      isRunning.current = false;
      setSubmitting(false);
    }, text('modal_txt_internet_offline'));

  return {isSubmitting, submit};
}

function ForgotPassword({email, isLinkSent, onLinkSent}: {email: string} & ResetLink) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common, primary} = useTheme().colors;
  const {message} = useAppSelector(uiSelectors.selectErrorMessage);
  const [isSheetVisible, setSheetVisible] = useState(false);

  const request = async () => {
    const hasValidEmail = isEmailValid(email);
    leaveOnboardingBreadcrumb('Onboarding: AuthScreen forgot password', {hasValidEmail});
    if (!hasValidEmail) {
      dispatch(uiActions.setTriggerError({code: EMAIL_REQUIRED, message: EMAIL_REQUIRED}));
      return;
    }
    try {
      await dispatch(sendForgotPasswordEmail(email));
      setSheetVisible(true);
    } catch {
      // The error line says why.
    }
  };

  const closeSheet = () => {
    if (isSheetVisible) onLinkSent();
    setSheetVisible(false);
  };

  return (
    <>
      <VUText
        variant="label.lg"
        color={isLinkSent ? common[550] : primary[500]}
        testID="AuthScene.ForgotPassword"
        accessibilityRole="button"
        onPress={() => void request()}
        style={{textAlign: 'center', paddingVertical: spacing.base}}
      >
        {text(isLinkSent ? 'txt_link_sent' : 'btn_forgot_password')}
      </VUText>
      {message ? null : (
        <CheckYourEmail
          isVisible={isSheetVisible}
          onClose={closeSheet}
          title={text('title_modal_forgot_password_confirmation')}
          message={text('text_modal_forgot_password_confirmation')}
          buttonText={text('btn_close')}
        />
      )}
    </>
  );
}
