import {useRef, useState} from 'react';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {getCorrectStreakIcon} from '@/images/streakIcon';
import {abbreviateNumber} from '@/lib/numbers';
import {navigationRef} from '@/navigation/navigationRef';
import {measureInWindow} from '@/platform/device/windowSize';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {updateIsStreakRedDotShown} from '@/store/slices/localSettings';
import type {StreakSaverState} from '@/store/slices/streakSaver';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {OneByOne} from '@/ui/OneByOne';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {useViewStyles} from '@/ui/theme/viewStyles';
import {VUText} from '@/ui/typography/VUText';
import {Streak} from '../streak/page/Streak';
import {getCorrectVariantAndLabel} from '../streak/streakCard';
import {ModalDropdownBP} from './ModalDropdownBP';

type PopOverModalProps = {
  visible: boolean;
  /** Counts the streak instead of the banana points. */
  isStreak?: boolean;
  streak?: number;
  bananas?: number;
  hasUserLearnedToday?: boolean;
  isStreakRedDotShown?: boolean;
  streakSaver?: StreakSaverState;
  headerHeight?: number;
  testID?: string;
};

/** A counter of the top bar, and the panel that opens from it. */
export function PopOverModal({
  visible,
  isStreak = false,
  streak = 0,
  bananas = 0,
  hasUserLearnedToday = false,
  isStreakRedDotShown = false,
  streakSaver,
  headerHeight = 100,
  testID = 'PopOverModal.trigger',
}: PopOverModalProps) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const text = useText();
  const {common, error} = useTheme().colors;
  const {baseView} = useViewStyles();
  const iconBox = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [anchor, setAnchor] = useState<number>();

  if (!visible) return null;

  const picture = isStreak
    ? getCorrectStreakIcon(streak, hasUserLearnedToday)
    : ImageAssets.NEW_ICON_BANANA;
  const count = isStreak ? streak : abbreviateNumber(bananas);
  const hasDot = isStreak && !hasUserLearnedToday && isStreakRedDotShown;

  const open = async () => {
    if (isStreak) dispatch(updateIsStreakRedDotShown(false));
    if (iconBox.current) {
      const {x, width} = await measureInWindow(iconBox.current);
      setAnchor(x + width / 2);
    }
    setOpen(true);
  };
  const close = () => setOpen(false);
  const seeLeaderBoard = () => {
    close();
    if (!navigationRef.isReady()) return;
    const state = store.getState();
    if (selectLanguageCourses(state)[selectTargetLanguage(state)]) {
      navigationRef.navigate('profile-root', {screen: 'leaderboard'});
    } else {
      navigationRef.navigate('course', {
        screen: 'course',
        params: {source_screen: 'leaderboard'},
      });
    }
  };

  return (
    <>
      <PressableBase
        testID={testID}
        accessibilityRole="button"
        accessibilityLabel={`${text(isStreak ? 'streak_title_txt' : 'home_txt_banana_point')}: ${count}`}
        isFullWidth={false}
        onPress={() => void open()}
      >
        <View style={{flexDirection: 'row', alignItems: 'center'}}>
          <View ref={iconBox} collapsable={false} style={baseView}>
            <ImageBase
              key={`${streak}-${picture}`}
              source={picture}
              alt="popover icon"
              resizeMode="contain"
              style={{width: icon.md, height: icon.md}}
            />
            {hasDot ? (
              <View
                style={{
                  position: 'absolute',
                  right: -2,
                  bottom: -2,
                  width: 12,
                  height: 12,
                  borderRadius: 6,
                  borderWidth: 2,
                  borderColor: common[50],
                  backgroundColor: error[400],
                }}
              />
            ) : null}
          </View>
          <View style={[baseView, {paddingHorizontal: spacing.sm}]}>
            <VUText variant="label.md" color={common[700]}>
              {count}
            </VUText>
          </View>
        </View>
      </PressableBase>
      <OneByOne>
        {isStreak ? (
          <Streak
            streak={streak}
            visible={isOpen}
            onClose={close}
            earnedStreakSaver={streakSaver?.earnedStreakSaver ?? 0}
            correctVariantAndLabel={getCorrectVariantAndLabel(streak, hasUserLearnedToday, {
              streak_complete_txt: text('streak_complete_txt'),
              streak_incomplete_txt: text('streak_incomplete_txt'),
              streak_unstarted_txt: text('streak_unstarted_txt'),
            })}
          />
        ) : (
          <ModalDropdownBP
            visible={isOpen}
            onClose={close}
            headerHeight={headerHeight}
            arrowAnchorX={anchor}
            onSeeLeaderBoard={seeLeaderBoard}
          />
        )}
      </OneByOne>
    </>
  );
}
