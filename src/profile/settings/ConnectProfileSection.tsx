import {View} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {useText} from '@/ui/texts/useLabels';

type ConnectProfileSectionProps = {
  isLogoutModalVisible: boolean;
  setIsLogoutModalVisible: (isVisible: boolean) => void;
};

/** The way out of the account; in China there is none to leave. */
export function ConnectProfileSection({
  isLogoutModalVisible,
  setIsLogoutModalVisible,
}: ConnectProfileSectionProps) {
  const text = useText();
  const isAppInChina = useAppSelector(getIsAppInChina);
  if (isAppInChina) return null;
  return (
    <View style={{alignItems: 'center'}}>
      <ButtonSmall
        variant="main"
        testID="ProfileSettings.Logout"
        onPress={() => setIsLogoutModalVisible(!isLogoutModalVisible)}
      >
        {text('logout_txt')}
      </ButtonSmall>
    </View>
  );
}
