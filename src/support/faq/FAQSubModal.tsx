/*
 * Shows the common questions in a window of their own, on top of the report. The icon and the back
 * button both call `onPressLeftIcon`, and the page goes when the caller then sets `visible` to
 * false. As hiding unmounts it, each opening begins with all answers shut.
 */
import {ScrollView} from 'react-native';
import Animated from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {ErrorReportModalHeader} from '../ErrorReportModalHeader';
import {useSlideFromRight} from '../useSlideFromRight';
import {FAQAccordion} from './FAQAccordion';

type FAQSubModalProps = {visible: boolean; onPressLeftIcon: () => void};

export function FAQSubModal({visible, onPressLeftIcon}: FAQSubModalProps) {
  return visible ? (
    <ModalBase isOpen statusBarTranslucent onClose={onPressLeftIcon}>
      <FAQPage onPressLeftIcon={onPressLeftIcon} />
    </ModalBase>
  ) : null;
}

/**
 * A component of its own so that its slide starts when the page is mounted. In `FAQSubModal`,
 * which stays mounted while hidden, the hook would not start afresh at each opening.
 */
function FAQPage({onPressLeftIcon}: Pick<FAQSubModalProps, 'onPressLeftIcon'>) {
  const text = useText();
  const {slide} = useSlideFromRight();
  return (
    <Animated.View testID="FAQSubModal" style={[{flex: 1}, slide]}>
      <VUSafeContainerView ignoreBottomPadding>
        <ErrorReportModalHeader
          icon={ImageAssets.NEW_ICON_ARROW_LEFT}
          title={text('modal_error_faq')}
          onPressLeftIcon={onPressLeftIcon}
        />
        <ScrollView
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{paddingBottom: spacing.lg}}
        >
          <FAQAccordion />
        </ScrollView>
      </VUSafeContainerView>
    </Animated.View>
  );
}
