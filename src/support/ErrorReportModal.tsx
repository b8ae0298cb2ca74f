/*
 * Shows the report screen that slides in over the app: a menu that leads to the reasons with their
 * form, or to the common questions. `OpenReport` holds the page, the chosen reason and the state
 * of the form and passes them down, so the back button can be answered in one place for the menu,
 * the reasons and the form. A picture of the screen is taken in the meantime and handed on to the
 * form. Leaving goes through `close`, which lets the slide end before the caller is told.
 */
import {useEffect, useRef, useState} from 'react';
import {ScrollView, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {logScreenViewEvent} from '@/config/analytics/logEvent';
import {ScreenNames} from '@/config/analytics/vocabulary';
import {stopPlayingSound} from '@/exercise/sounds/playFile';
import {ImageAssets} from '@/images/imageAssets';
import {whenIdle} from '@/lib/whenIdle';
import {useAppDispatch} from '@/store/hooks';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {Toast} from '@/ui/feedback/Toast';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {captureScreenShot, type ScreenShot} from './captureScreenShot';
import {ErrorReportModalHeader} from './ErrorReportModalHeader';
import {ErrorReportOptions} from './ErrorReportOptions';
import {FAQSubModal} from './faq/FAQSubModal';
import {buildReportErrorOptions, NO_REASON, type ReportedGame} from './report/reportReasons';
import {SLIDE_MS, useSlideFromRight} from './useSlideFromRight';

/**
 * The fields of `ReportedGame` lie beside the modal's own props; `OpenReport` gathers them again
 * as `currentGame`.
 */
type ErrorReportModalProps = ReportedGame & {
  isVisible: boolean;
  /** The report has slid out: set `isVisible` to false. */
  onClosePress: () => void;
  testID?: string;
};

/** Reports a problem with what is on the screen, or answers common questions. */
export function ErrorReportModal({isVisible, ...props}: ErrorReportModalProps) {
  // Each opening starts afresh, at the menu and with a new picture.
  return isVisible ? <OpenReport {...props} /> : null;
}

function OpenReport({
  onClosePress,
  testID = 'ErrorReportModal',
  ...currentGame
}: Omit<ErrorReportModalProps, 'isVisible'>) {
  const dispatch = useAppDispatch();
  const text = useText();
  const labels = useLabels();
  const {slide, slideOut} = useSlideFromRight();
  const [page, setPage] = useState<'menu' | 'reasons' | 'faq'>('menu');
  const [isFormOpen, setFormOpen] = useState(false);
  // Reported from below through `onSendingChange`; while it is true, `goBack` does nothing.
  const [isSending, setSending] = useState(false);
  const [reason, setReason] = useState(NO_REASON);
  const screenShot = useScreenShot();
  // Silences the app on opening and, as the effect's cleanup, once more on leaving, which also
  // ends a sound begun in between.
  useEffect(() => {
    stopPlayingSound();
    return stopPlayingSound;
  }, []);

  // Also drops the chosen reason and the open form, so the next visit to the reasons starts
  // without a choice.
  const showMenu = () => {
    setPage('menu');
    setFormOpen(false);
    setReason(NO_REASON);
  };

  // A ref changes at once, whereas state would still be false for a second tap before the next
  // render. It is not set back, since the next opening mounts a new component with a new ref.
  const isClosing = useRef(false);
  const latestClose = useRef(onClosePress);
  // Runs after every render. The slide takes a while, and should the caller pass another
  // `onClosePress` meanwhile, the newest one is called at the end.
  useEffect(() => {
    latestClose.current = onClosePress;
  });
  const close = () => {
    if (isClosing.current) return;
    isClosing.current = true;
    // Takes the reasons and the form away first, so that it is the menu that slides out.
    showMenu();
    slideOut(() => latestClose.current());
  };

  // Goes back one step at a time. From the form, the first press shuts it and keeps the reason,
  // the second returns to the menu and clears the reason, the third slides the report out. The
  // questions have a `ModalBase` of their own, with its own `onClose`.
  const goBack = () => {
    if (isSending) return;
    if (isFormOpen) setFormOpen(false);
    else if (page === 'reasons') showMenu();
    else close();
  };

  // The menu stays mounted beneath the reasons but is hidden from screen readers meanwhile.
  // `ErrorReportOptions` has to be its sibling, because hiding a view hides its descendants too.
  return (
    <ModalBase isOpen statusBarTranslucent onClose={goBack} testID={testID}>
      <Animated.View style={[{flex: 1}, slide]}>
        <View
          aria-hidden={page === 'reasons'}
          importantForAccessibility={page === 'reasons' ? 'no-hide-descendants' : 'auto'}
          style={{flex: 1}}
        >
          <VUSafeContainerView>
            <ErrorReportModalHeader
              icon={ImageAssets.NEW_ICON_CLOSE}
              title={text('btn_error_report')}
              onPressLeftIcon={close}
            />
            <ScrollView
              bounces={false}
              contentContainerStyle={{padding: spacing.md, gap: spacing.md}}
            >
              <ImageBase
                source={ImageAssets.REPORT_ICON}
                alt="report icon"
                resizeMode="contain"
                style={{alignSelf: 'center', width: 200, height: 200, marginVertical: spacing.lg}}
              />
              <MenuRow
                testID={`${testID}.reportButton`}
                label={text('btn_error_report')}
                onPress={() => setPage('reasons')}
              />
              <MenuRow
                testID={`${testID}.faqButton`}
                label={text('modal_error_faq')}
                onPress={() => {
                  // Logged at the press and not while rendering, so one opening counts once.
                  dispatch(logScreenViewEvent(ScreenNames.FAQ_SCREEN));
                  setPage('faq');
                }}
              />
            </ScrollView>
          </VUSafeContainerView>
        </View>
        <ErrorReportOptions
          presentation="overlay"
          visible={page === 'reasons'}
          data={buildReportErrorOptions(labels)}
          selectedOption={reason}
          setSelectedOption={setReason}
          title={text('btn_error_report')}
          primaryButtonText={text('btn_continue')}
          screenShot={screenShot.uri}
          screenshotError={screenShot.errorMessage}
          currentGame={currentGame}
          isInputFormOpen={isFormOpen}
          onInputFormOpenChange={setFormOpen}
          onSendingChange={setSending}
          onPressLeftIcon={showMenu}
          onPress={close}
        />
      </Animated.View>
      <Toast placement="top" />
      <FAQSubModal visible={page === 'faq'} onPressLeftIcon={showMenu} />
    </ModalBase>
  );
}

/** Taken once the report has slid in, for drawing the picture would make that stutter. */
function useScreenShot(): ScreenShot {
  const [screenShot, setScreenShot] = useState<ScreenShot>({uri: ''});
  useEffect(() => {
    // Does nothing until the timer has fired, since the cleanup may run before there is idle work
    // to cancel.
    let cancel = () => {};
    const timer = setTimeout(() => {
      // No catch is needed, as `captureScreenShot` turns a failure into an empty `uri` with a
      // message.
      cancel = whenIdle(() => void captureScreenShot().then(setScreenShot));
    }, SLIDE_MS);
    // Covers both waits, the slide and the idle time. A capture already under way still runs to
    // its end.
    return () => {
      clearTimeout(timer);
      cancel();
    };
  }, []);
  return screenShot;
}

/**
 * The label takes the spare width, which pushes the arrow to the far edge and lets a long text
 * wrap.
 */
function MenuRow({label, onPress, testID}: {label: string; onPress: () => void; testID: string}) {
  const {background, common} = useTheme().colors;
  return (
    <PressableBase
      testID={testID}
      accessibilityRole="button"
      onPress={onPress}
      style={{
        paddingHorizontal: spacing.md,
        paddingVertical: spacing.md,
        borderWidth: 1,
        borderColor: background[200],
        borderRadius: radius.md,
      }}
    >
      <View style={{flexDirection: 'row', alignItems: 'center', gap: spacing.sm}}>
        <VUText variant="label.md" color={common[700]} style={{flex: 1}}>
          {label}
        </VUText>
        <ImageBase
          source={ImageAssets.NEW_ICON_ARROW_RIGHT}
          alt="right arrow"
          style={{width: icon.sm, height: icon.sm}}
        />
      </View>
    </PressableBase>
  );
}
