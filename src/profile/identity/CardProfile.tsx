import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {AvatarDot} from '@/motivation/avatar/AvatarDot';
import {selectShowEditProfileAvatarDot} from '@/motivation/challenges/challengeSelectors';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentUserData, selectUserName} from '@/store/slices/auth';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {AvatarMedium} from './AvatarMedium';

/** Who is signed in. */
export function CardProfile({testID = 'CardProfile'}: {testID?: string}) {
  const navigation = useNavigation();
  const text = useText();
  const {background} = useTheme().colors;
  const hasDot = useAppSelector(selectShowEditProfileAvatarDot);
  return (
    <View
      testID={testID}
      style={{
        alignItems: 'center',
        gap: spacing.md,
        padding: spacing.md,
        borderWidth: 2,
        borderColor: background[50],
        borderRadius: radius.md,
      }}
    >
      <AvatarMedium />
      <UserInfo />
      <PressableBase
        testID={`${testID}.editButton`}
        accessibilityRole="button"
        accessibilityLabel={text('profile_edit_profile_txt')}
        isFullWidth={false}
        onPress={() => navigation.navigate('edit-profile')}
        style={{
          position: 'absolute',
          top: spacing.xs,
          right: spacing.xs,
          paddingHorizontal: spacing.sm,
        }}
      >
        <ImageBase
          source={ImageAssets.NEW_PENCIL_ICON}
          alt="edit"
          style={{width: icon.md, height: icon.md}}
        />
        {hasDot ? <AvatarDot testID={`${testID}.NewAvatarDot`} offset={spacing.xs} /> : null}
      </PressableBase>
    </View>
  );
}

function UserInfo() {
  const {common} = useTheme().colors;
  const userName = useAppSelector(selectUserName);
  const {email} = useAppSelector(selectCurrentUserData);
  return (
    <View style={{width: '100%', gap: spacing.xs}}>
      {userName ? (
        <VUText
          variant="label.lg"
          color={common[700]}
          testID="ProfileScreen.Name"
          style={{textAlign: 'center'}}
        >
          {userName}
        </VUText>
      ) : null}
      <VUText variant="body.sm.default" color={common[550]} style={{textAlign: 'center'}}>
        {email}
      </VUText>
    </View>
  );
}
