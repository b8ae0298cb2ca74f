import {useEffect, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {ImageAssets} from '@/images/imageAssets';
import {useStreakSaver} from '@/progress/streak/streakReaders';
import {useAppDispatch} from '@/store/hooks';
import {updateIsShowStreakSaverEarnedModal} from '@/store/slices/localSettings';
import {BottomNavMain} from '@/ui/buttons/BottomNavMain';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {useModalBottomInsetStyle} from '@/ui/navigation/useModalBottomInsetStyle';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useCountedText, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {JumpingPicture} from '../../JumpingPicture';
import {StreakSaverInfoModal} from './StreakSaverInfoModal';

type StreakSaverEarnedProps = {
  isOpen: boolean;
  currentStreak: number;
  onMainButtonPress: () => void;
};

/** Tells the learner of a new streak saver, and how many they hold. */
export function StreakSaverEarned({
  isOpen,
  currentStreak,
  onMainButtonPress,
}: StreakSaverEarnedProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const countedText = useCountedText();
  const {brand, common} = useTheme().colors;
  const {earnedStreakSaver} = useStreakSaver();
  const [isInfoShown, setIsInfoShown] = useState(false);
  const style = useModalBottomInsetStyle({
    flex: 1,
    backgroundColor: common[50],
    paddingHorizontal: spacing.md,
  });

  useEffect(() => {
    updateUserProperties({streak_saver_count: earnedStreakSaver});
  }, [earnedStreakSaver]);

  const goOn = () => {
    dispatch(updateIsShowStreakSaverEarnedModal(false));
    onMainButtonPress();
  };

  return (
    <ModalBase isOpen={isOpen} animationPreset="slide" backdropVisible statusBarTranslucent>
      {/* The info sheet below is dragged inside this modal, which is a window of its own. */}
      <GestureHandlerRootView style={{flex: 1}}>
        <View testID="StreakSaverEarned" accessibilityViewIsModal style={style}>
          <ScrollView
            bounces={false}
            contentContainerStyle={{
              flexGrow: 1,
              alignItems: 'center',
              justifyContent: 'center',
              gap: spacing.md,
            }}
          >
            <JumpingPicture
              image={ImageAssets.ICON_STREAK_SAVER_EARNED}
              alt="streak saver earned"
            />
            <VUText
              accessibilityRole="header"
              variant="heading.h2"
              color={common[700]}
              style={{textAlign: 'center'}}
            >
              {text('streak_saver_obtained_title')}
            </VUText>
            <VUText variant="body.lg.default" color={common[700]} style={{textAlign: 'center'}}>
              {countedText('txt_desc_streak_saver_obtained', currentStreak)}
            </VUText>
            <PressableBase
              testID="StreakSaverEarned.InfoButton"
              accessibilityRole="button"
              isFullWidth={false}
              onPress={() => setIsInfoShown(true)}
              style={{
                flexDirection: 'row',
                alignItems: 'center',
                gap: spacing.xs,
                paddingHorizontal: spacing.base,
                paddingVertical: spacing.base,
              }}
            >
              <VUText variant="label.md" color={common[700]}>
                {`${text('txt_streak_savers_count')} `}
                <VUText variant="label.md" color={brand[500]}>
                  {earnedStreakSaver}
                </VUText>
              </VUText>
              <ImageBase
                source={ImageAssets.ICON_INFO_24_LIGHT}
                alt="ICON_INFO_24_LIGHT"
                style={{width: icon.md, height: icon.md}}
              />
            </PressableBase>
          </ScrollView>
          <BottomNavMain
            buttonBottomPadding={spacing.md}
            primary={{
              text: text('btn_continue'),
              variant: 'primary',
              testID: 'StreakSaverEarned.ContinueButton',
              onPress: goOn,
            }}
          />
        </View>
        <StreakSaverInfoModal
          isOpen={isInfoShown}
          onClose={() => setIsInfoShown(false)}
          onClickPrimary={() => setIsInfoShown(false)}
        />
      </GestureHandlerRootView>
    </ModalBase>
  );
}
