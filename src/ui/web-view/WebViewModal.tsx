import {useState} from 'react';
import {View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ImageAssets} from '@/images/imageAssets';
import {WORDPRESS_SLUG} from '@/lib/constants';
import {isIOS} from '@/platform/platformConstant';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {ButtonLarge} from '../buttons/ButtonLarge';
import {IconButtonSmallStroke} from '../buttons/IconButtonSmallStroke';
import {PressableBase} from '../buttons/PressableBase';
import {VUSafeContainerView} from '../navigation/VUSafeContainerView';
import {ImageBase} from '../pictures/ImageBase';
import {ModalBase} from '../sheets/ModalBase';
import {useText} from '../texts/useLabels';
import {useTheme} from '../theme/theme';
import {icon, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {withNoteStyles} from './noteStyles';
import {PageView} from './PageView';
import type {PageScroll} from './types';

export type WebViewModalProps = {
  /** An address, or the page itself with `isHtml`. The modal shows while there is one. */
  displayingURL?: string;
  isHtml?: boolean;
  onCloseButtonPress?: () => void;
  testID?: string;
  /** In place, as a step of a lesson, instead of over the screen. */
  isGame?: boolean;
  /** Names the article in an error report. */
  slug?: string;
  /** Gets true each time a scroll reaches the end of the page. */
  onScroll?: (isAtEnd: true) => void;
  showContinueButton?: boolean;
  showGrammarTitle?: boolean;
  setIsErrorReportModalVisible?: (isVisible: boolean) => void;
};

/** The text of a note flows round the report flag. */
const FLAG_ROOM = '<style>body::before{content:"";float:right;width:56px;height:52px}</style>';

/** This close to the end, the page counts as read. */
const END_DISTANCE = 30;

export function WebViewModal(props: WebViewModalProps) {
  return props.isGame ? <LessonPage {...props} /> : <PageModal {...props} />;
}

function PageModal({
  displayingURL = '',
  isHtml = false,
  onCloseButtonPress,
  testID,
}: WebViewModalProps) {
  const text = useText();
  const {primary} = useTheme().colors;
  const {bottom} = useSafeAreaInsets();
  const close = () => onCloseButtonPress?.();
  // The page stays while the window slides out.
  const [shown, setShown] = useState(displayingURL);
  if (displayingURL && displayingURL !== shown) setShown(displayingURL);
  // The round button lies over the page: its last lines have to scroll clear of it.
  const page = isHtml
    ? {html: `${withNoteStyles(shown)}<style>body{padding-bottom:250px}</style>`}
    : {url: shown};
  return (
    <ModalBase
      isOpen={!!displayingURL}
      transparent={false}
      animationPreset="slide"
      onClose={close}
      testID={testID}
      statusBarTranslucent
      navigationBarTranslucent
    >
      <VUSafeContainerView style={{paddingBottom: 0}}>
        <PageView {...page} onError={close} />
        {isHtml ? (
          <View style={{position: 'absolute', bottom: 35, alignSelf: 'center'}}>
            <PressableBase
              testID={`${testID}.closeButton`}
              accessibilityRole="button"
              accessibilityLabel={text('btn_continue')}
              onPress={close}
              style={{
                width: 80,
                height: 80,
                borderRadius: 50,
                alignItems: 'center',
                justifyContent: 'center',
                backgroundColor: primary[500],
              }}
            >
              <ImageBase
                source={ImageAssets.ICON_RIGHT_ARROW_BLACK}
                alt="webview navigation arrow"
                style={{width: icon.lg, height: icon.lg}}
              />
            </PressableBase>
          </View>
        ) : (
          <View
            style={{
              paddingHorizontal: spacing.base,
              paddingTop: spacing.sm,
              paddingBottom: isIOS ? spacing.lg : bottom + spacing.sm,
            }}
          >
            <ButtonLarge labelVariant="label.lg" variant="primary" onPress={close}>
              {text('btn_close')}
            </ButtonLarge>
          </View>
        )}
      </VUSafeContainerView>
    </ModalBase>
  );
}

function LessonPage({
  displayingURL = '',
  isHtml = false,
  onCloseButtonPress,
  testID,
  slug = '',
  onScroll,
  showContinueButton = true,
  showGrammarTitle = true,
  setIsErrorReportModalVisible,
}: WebViewModalProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {common} = useTheme().colors;
  const close = () => onCloseButtonPress?.();
  const [flagOffset, setFlagOffset] = useState(0);
  const flagRoom = setIsErrorReportModalVisible ? FLAG_ROOM : '';
  const page = isHtml
    ? {html: `${withNoteStyles(displayingURL)}${flagRoom}`}
    : {url: displayingURL};

  const followScroll = ({offset, visibleHeight, pageHeight}: PageScroll) => {
    setFlagOffset(Math.max(0, offset));
    const bottom = Math.round(offset + visibleHeight);
    if (bottom >= Math.round(pageHeight) - END_DISTANCE) onScroll?.(true);
  };
  const report = () => {
    setIsErrorReportModalVisible?.(true);
    if (slug) dispatch(uiActions.updateErrorReportPhrases([{id: [slug], name: WORDPRESS_SLUG}]));
  };
  return (
    <View testID={testID} style={{flex: 1, width: '100%', overflow: 'hidden'}}>
      {showGrammarTitle ? (
        <View style={{padding: spacing.md, width: '100%'}}>
          <VUText variant="title.lg" color={common[700]} accessibilityRole="header">
            {text('purchase_txt_benefit_03')}
          </VUText>
        </View>
      ) : null}
      <PageView {...page} onScroll={followScroll} onError={close} />
      {setIsErrorReportModalVisible ? (
        <View
          style={{
            position: 'absolute',
            zIndex: 1,
            // It goes with the text, of which it would cover something everywhere else.
            top: spacing.md - flagOffset,
            right: spacing.md,
            width: 48,
          }}
        >
          <IconButtonSmallStroke
            image={ImageAssets.REPORT_FLAG_OUTLINE}
            alt="report-flag-outline"
            onPress={report}
          />
        </View>
      ) : null}
      {showContinueButton ? (
        <View style={{paddingHorizontal: spacing.base}}>
          <ButtonLarge labelVariant="label.lg" variant="primary" onPress={close}>
            {text('btn_continue')}
          </ButtonLarge>
        </View>
      ) : null}
    </View>
  );
}
