import {useEffect, useState} from 'react';
import {ActivityIndicator, View} from 'react-native';
import {startLogout} from '@/account/auth/logout';
import {waitForUserDocument} from '@/account/auth/userDocument';
import {coverUntilProgress} from '@/progress/sync/waitForProgress';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectCurrentUserID} from '@/store/slices/auth';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {TitleCentered} from '@/ui/typography/TitleCentered';

/** Until then a spinner says enough. */
const EXPLAINED_AFTER_MS = 6000;

/** Asks for the learner's document until it comes. */
export function AccountWait() {
  const dispatch = useAppDispatch();
  const text = useText();
  const {primary} = useTheme().colors;
  const uid = useAppSelector(selectCurrentUserID);
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;
  const [isLong, setIsLong] = useState(false);

  useEffect(() => {
    let isWaiting = true;
    const ask = async () => {
      while (isWaiting && !(await dispatch(waitForUserDocument())));
    };
    void ask();
    // It would lie over the way out.
    dispatch(uiActions.closeSpinner());
    const timer = setTimeout(() => setIsLong(true), EXPLAINED_AFTER_MS);
    return () => {
      isWaiting = false;
      clearTimeout(timer);
      void dispatch(coverUntilProgress());
    };
  }, [dispatch]);

  return (
    <VUSafeContainerView testID="AccountWait">
      <View style={{flex: 1, justifyContent: 'center', gap: spacing.lg, padding: spacing.md}}>
        <ActivityIndicator
          size="large"
          color={primary[500]}
          accessibilityLabel={text('btn_loading')}
        />
        {isLong ? (
          <TitleCentered
            title={text('txt_hang_on')}
            description={text(isOffline ? 'modal_txt_internet_offline' : 'txt_desc_account_slow')}
          />
        ) : null}
      </View>
      {isLong ? (
        <View style={{padding: spacing.md}}>
          <ButtonLarge
            variant="default"
            testID="AccountWait.LogoutButton"
            onPress={() => void dispatch(startLogout(uid))}
          >
            {text('logout_txt')}
          </ButtonLarge>
        </View>
      ) : null}
    </VUSafeContainerView>
  );
}
