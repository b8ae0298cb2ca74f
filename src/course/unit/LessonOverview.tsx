import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {startSpan} from '@/backend/performanceSpans';
import {useShownSpan} from '@/backend/useShownSpan';
import {useOpenUnit} from '@/curriculum/useOpenUnit';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {VANTU_SCREENS} from '@/navigation/vantuScreens';
import {PendingPushAskPrompt} from '@/notifications/ask/PendingPushAskPrompt';
import {ReminderConfirmationToast} from '@/notifications/ReminderConfirmationToast';
import {useAppDispatch} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {InternetRequiredSheet} from '@/ui/sheets/InternetRequiredSheet';
import {useTheme} from '@/ui/theme/theme';
import {UnitBody} from './UnitBody';
import {UnitScreenModal} from './UnitScreenModal';
import {useContentTrail} from './useContentTrail';
import {useUnitEntry} from './useUnitEntry';

const SPAN = VANTU_SCREENS.LessonOverview;

/** The lessons of the open unit. */
export function LessonOverview() {
  const navigation = useNavigation();
  const {common} = useTheme().colors;
  const unit = useOpenUnit();
  useContentTrail(unit);
  useUnitEntry(unit);
  useBackToHome();
  const [isRatingVisible, setIsRatingVisible] = useState(false);
  useShownSpan(SPAN);

  function goBack() {
    const endSpan = startSpan(`Navigation-${SPAN}.back`);
    navigation.goBack();
    endSpan();
  }

  return (
    <View style={{flex: 1}}>
      <NavigationBar
        testID="LessonOverview.NavigationBar"
        leftIcon={ImageAssets.ICON_ARROW_LEFT}
        onBackButtonPress={goBack}
        backgroundColor={common[50]}
        isProfileIconHidden
        isTopBananaAndCoinVisible
        showBottomBorder={false}
      />
      <UnitBody formattedUnit={unit} />
      <InternetRequiredSheet />
      <UnitScreenModal
        unit={unit}
        isRatingVisible={isRatingVisible}
        setIsRatingVisible={setIsRatingVisible}
      />
      <ReminderConfirmationToast />
      <PendingPushAskPrompt isBlocked={isRatingVisible} />
    </View>
  );
}

/** The device's back button leaves the unit for the course path, wherever the learner came from. */
function useBackToHome() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  useHardwareBackHandler(() => {
    navigation.navigate('home', undefined, {pop: true});
    dispatch(uiActions.setIsAfterLesson(false));
  });
}
