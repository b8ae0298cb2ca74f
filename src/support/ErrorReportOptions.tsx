/*
 * Lists the reasons for a report and opens the form on top of them once one is chosen. The page
 * stands either in a `ModalBase` of its own or as a layer in the caller's window. The chosen
 * reason belongs to the caller, while the open state of the form can be kept on either side. What
 * was typed travels back from the form through `onPress`, after the form has been told to close.
 */
import {useState} from 'react';
import {type ImageSourcePropType, ScrollView, StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {Toast} from '@/ui/feedback/Toast';
import {ListInset} from '@/ui/lists/ListInset';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {ErrorReportModalHeader} from './ErrorReportModalHeader';
import {ErrorReportFormModal, type ErrorReportFormModalProps} from './form/ErrorReportFormModal';
import type {ReportOption} from './report/reportReasons';
import {useSlideFromRight} from './useSlideFromRight';

/**
 * Props meant for the form, taken from its own type so that the two cannot drift apart.
 * `OptionsPage` collects them as `form`; just `onSendingChange` is wrapped on the way.
 */
type ErrorReportOptionsProps = Pick<
  ErrorReportFormModalProps,
  | 'currentGame'
  | 'hasRightedText'
  | 'onSendingChange'
  | 'placeholder'
  | 'screenShot'
  | 'shouldSendEmail'
> & {
  data: readonly ReportOption[];
  /**
   * Matched with `data` by `id`, so the choice survives when the caller builds the list anew at
   * each render.
   */
  selectedOption: ReportOption;
  setSelectedOption: (option: ReportOption) => void;
  visible: boolean;
  /**
   * Heads both the reasons and the form.
   */
  title: string;
  primaryButtonText: string;
  onPressLeftIcon: () => void;
  /** The learner is done. Gets the text of the form, or none when the form was cancelled. */
  onPress: (text?: string) => void;
  primaryDescription?: string;
  secondaryDescription?: string;
  customLeftIcon?: ImageSourcePropType;
  /** Why there is no picture of the screen. */
  screenshotError?: string;
  /** "overlay" lies within the window of the caller, who then answers the back button. */
  presentation?: 'modal' | 'overlay';
  /**
   * Goes together with `onInputFormOpenChange`: pass both or neither. With the value alone,
   * presses would change the inner state, which is then not read; with the callback alone, the
   * inner state would stay false and the form shut.
   */
  isInputFormOpen?: boolean;
  onInputFormOpenChange?: (isOpen: boolean) => void;
};

/** Reasons to choose from, then a form for the learner's own words. */
export function ErrorReportOptions({visible, ...props}: ErrorReportOptionsProps) {
  // Hiding unmounts the page, so an open state kept in here is lost, while the reason stays with
  // the caller.
  return visible ? <OpenOptions {...props} /> : null;
}

function OpenOptions({
  presentation = 'modal',
  isInputFormOpen,
  onInputFormOpenChange,
  onSendingChange,
  ...props
}: Omit<ErrorReportOptionsProps, 'visible'>) {
  const [isOwnFormOpen, setOwnFormOpen] = useState(false);
  // A copy of its own, because the back button of the modal below needs it even when the caller
  // does not listen.
  const [isSending, setSending] = useState(false);
  // With `??` a `false` from the caller stands; only a missing value falls back to the inner
  // state.
  const isFormOpen = isInputFormOpen ?? isOwnFormOpen;
  const setFormOpen = onInputFormOpenChange ?? setOwnFormOpen;
  const page = (
    <OptionsPage
      {...props}
      isFormOpen={isFormOpen}
      setFormOpen={setFormOpen}
      onSendingChange={isNowSending => {
        // Tells both sides: the modal here, and a caller who answers the back button for the
        // overlay.
        setSending(isNowSending);
        onSendingChange?.(isNowSending);
      }}
    />
  );
  // No `ModalBase` and no `Toast` here, as the caller's window has to provide both.
  if (presentation === 'overlay') {
    return (
      <View testID="errorReportOptions" aria-modal style={StyleSheet.absoluteFill}>
        {page}
      </View>
    );
  }
  return (
    <ModalBase
      isOpen
      statusBarTranslucent
      // The back button only closes the form; the reasons are left with their own icon.
      onClose={() => {
        // While a report is being sent the press is ignored, so the form stays until the sending
        // has ended. With the form already shut the press changes nothing.
        if (!isSending) setFormOpen(false);
      }}
    >
      {page}
      <Toast placement="top" />
    </ModalBase>
  );
}

/**
 * An option with an empty label counts as no choice and keeps the continue button disabled. Every
 * press on a row replaces the choice; none takes it back.
 */
function OptionsPage({
  data,
  selectedOption,
  setSelectedOption,
  title,
  primaryButtonText,
  onPressLeftIcon,
  onPress,
  primaryDescription,
  secondaryDescription,
  customLeftIcon = ImageAssets.NEW_ICON_ARROW_LEFT,
  screenshotError,
  isFormOpen,
  setFormOpen,
  ...form
}: Omit<
  ErrorReportOptionsProps,
  'visible' | 'presentation' | 'isInputFormOpen' | 'onInputFormOpenChange'
> & {isFormOpen: boolean; setFormOpen: (isOpen: boolean) => void}) {
  const {background, common, neutralsLight, surface} = useTheme().colors;
  // Only the way in is animated; going back unmounts the page at once.
  const {slide} = useSlideFromRight();
  // The form is a sibling of the list and not its child, for the list is hidden from screen
  // readers while the form is open, and that would hide the form with it. `form` is spread first,
  // so the props named after it win.
  return (
    <>
      <Animated.View
        aria-hidden={isFormOpen}
        importantForAccessibility={isFormOpen ? 'no-hide-descendants' : 'auto'}
        style={[{flex: 1}, slide]}
      >
        <VUSafeContainerView ignoreBottomPadding>
          <ErrorReportModalHeader
            icon={customLeftIcon}
            title={title}
            onPressLeftIcon={onPressLeftIcon}
          />
          <ScrollView
            bounces={false}
            style={{flex: 1}}
            contentContainerStyle={{padding: spacing.md, gap: spacing.md}}
          >
            {[primaryDescription, secondaryDescription].map(description =>
              description ? (
                <VUText key={description} variant="body.md.default" color={common[700]}>
                  {description}
                </VUText>
              ) : null,
            )}
            {screenshotError ? (
              <View
                accessibilityRole="alert"
                style={{
                  padding: spacing.base,
                  borderRadius: radius.md,
                  backgroundColor: surface.warning.bg.default,
                }}
              >
                <VUText variant="body.sm.default" color={surface.warning.onsurface.primary}>
                  {`Screenshot unavailable: ${screenshotError}`}
                </VUText>
              </View>
            ) : null}
            <View
              accessibilityRole="radiogroup"
              style={{borderRadius: radius.md, overflow: 'hidden'}}
            >
              {data.map((option, index) => (
                <ListInset
                  key={option.id}
                  testID={`ErrorReportOptions.${option.id}`}
                  label={option.label}
                  customTrailing
                  selected={option.id === selectedOption.id}
                  onPress={() => setSelectedOption(option)}
                  backgroundColor={neutralsLight[100]}
                  isShowWhiteLine={index < data.length - 1}
                />
              ))}
            </View>
          </ScrollView>
          <View style={{borderTopWidth: 1, borderColor: background[100], padding: spacing.md}}>
            <ButtonLarge
              testID="ErrorReportOptions.ContinueButton"
              variant="primary"
              disabled={!selectedOption.label}
              onPress={() => setFormOpen(true)}
            >
              {primaryButtonText}
            </ButtonLarge>
          </View>
        </VUSafeContainerView>
      </Animated.View>
      <ErrorReportFormModal
        {...form}
        visible={isFormOpen}
        title={title}
        selectedOption={selectedOption}
        onPressLeftIcon={() => setFormOpen(false)}
        onClosePress={typed => {
          // Shut before the caller is told. An open state kept by the caller outlives this page,
          // and if left at true it could bring the form up at once on the next visit.
          setFormOpen(false);
          onPress(typed);
        }}
      />
    </>
  );
}
