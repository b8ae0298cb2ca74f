import {useEffect, useEffectEvent, useRef} from 'react';
import {Pressable, View} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useWindowSize} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';
import {useAnnouncement} from '@/platform/system/announcement';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {
  selectIsShowToast,
  selectLatestRemovedWordId,
  selectToastMessage,
  undoWordRemoval,
  updateIsShowToast,
  updateToastMessage,
} from '@/store/slices/localSettings';
import {ButtonIconText} from '../buttons/ButtonIconText';
import {PressableBase} from '../buttons/PressableBase';
import {useText} from '../texts/useLabels';
import {useTheme} from '../theme/theme';
import {VUText} from '../typography/VUText';
import {useToastStyles} from './toastStyles';

const SLIDE = {duration: 300, easing: Easing.out(Easing.quad)};
const REST_MS = 5000;

type ToastProps = {
  isActionButtonVisible?: boolean;
  /** Without it the button saves the word again that was removed last. */
  onActionPress?: () => void;
  /** On the button; without it "Undo". */
  actionText?: string;
  showIcon?: boolean;
  isSavedWord?: boolean;
  placement?: 'auto' | 'top';
};

/** Any screen that holds one shows the message that the store carries. */
export function Toast(props: ToastProps) {
  const isShown = useAppSelector(selectIsShowToast);
  // Another default text is another toast, which slides in anew.
  return isShown ? <VisibleToast key={String(props.isSavedWord)} {...props} /> : null;
}

function getPlace(
  windowHeight: number,
  {isTop, hasAction}: {isTop: boolean; hasAction: boolean},
): {rest: number; hidden: number} {
  if (isTop) return {rest: windowHeight * 0.27, hidden: -150};
  return hasAction
    ? {rest: 0, hidden: 300}
    : {rest: windowHeight - 200, hidden: windowHeight + 150};
}

function VisibleToast({
  actionText,
  isActionButtonVisible = false,
  onActionPress,
  showIcon = false,
  isSavedWord = false,
  placement = 'auto',
}: ToastProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const message = useAppSelector(selectToastMessage);
  const removedWord = useAppSelector(selectLatestRemovedWordId);
  const {common} = useTheme().colors;
  const styles = useToastStyles();
  const {height} = useWindowSize();
  const said = message || text(isSavedWord ? 'txt_toast_word_removed' : 'txt_toast_word_saved');
  useAnnouncement(said);

  const isTop = placement === 'top' || !message;
  const isAtBottom = !isTop && !!actionText;
  const {rest, hidden} = getPlace(height, {isTop, hasAction: !!actionText});
  const outside = useSharedValue(1);
  const slide = useAnimatedStyle(() => ({
    transform: [{translateY: rest + (hidden - rest) * outside.get()}],
  }));

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const clear = () => {
    dispatch(updateIsShowToast(false));
    dispatch(updateToastMessage(''));
  };
  const hide = () => {
    clearTimeout(timer.current);
    outside.set(
      withTiming(1, SLIDE, isFinished => {
        if (isFinished) scheduleOnRN(clear);
      }),
    );
  };
  const hideLater = useEffectEvent(hide);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each removed word can be taken back as long
  useEffect(() => {
    const startTimer = () => {
      timer.current = setTimeout(() => hideLater(), REST_MS);
    };
    outside.set(
      withTiming(0, SLIDE, isFinished => {
        if (isFinished) scheduleOnRN(startTimer);
      }),
    );
    return () => clearTimeout(timer.current);
  }, [outside, removedWord]);

  const act = () => {
    if (onActionPress) onActionPress();
    else dispatch(undoWordRemoval());
    hide();
  };

  return (
    <Animated.View
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      style={[styles.container, isAtBottom ? styles.containerBottom : {top: 0}, slide]}
    >
      <Pressable
        testID="Toast.DismissOverlay"
        // As one element it would hide its button from an iPhone's screen reader.
        accessible={!isIOS || !isActionButtonVisible}
        onPress={hide}
      >
        <View style={actionText ? styles.toastContentRow : styles.toastContent}>
          <VUText
            variant={actionText ? 'body.md.default' : 'body.sm.default'}
            color={common[50]}
            style={actionText ? styles.toastTextInline : styles.toastText}
          >
            {said}
          </VUText>
          {isActionButtonVisible && actionText ? (
            <PressableBase
              testID="Toast.ActionButton"
              accessibilityRole="button"
              isFullWidth={false}
              onPress={act}
              style={styles.inlineAction}
            >
              <VUText variant="label.md" color={common[50]}>
                {actionText}
              </VUText>
            </PressableBase>
          ) : null}
          {isActionButtonVisible && !actionText ? (
            <ButtonIconText
              testID="Toast.UndoButton"
              text={text('btn_undo')}
              showIcon={showIcon}
              onPress={act}
            />
          ) : null}
        </View>
      </Pressable>
    </Animated.View>
  );
}
