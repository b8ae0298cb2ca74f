import {memo} from 'react';
import {Pressable, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {ImageAssets} from '@/images/imageAssets';
import {capitalise} from '@/lib/text';
import {isIOS} from '@/platform/platformConstant';
import {useAppSelector} from '@/store/hooks';
import {selectUserName, selectUserPhotoURL} from '@/store/slices/auth';
import {selectOwnMonthlyEntry} from '@/store/slices/leaderBoard';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
import {defaultBorderRadius} from '@/ui/theme/olderLayout';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {ListRanking} from '../leaderboard/ListRanking';

type ModalDropdownBPProps = {
  visible: boolean;
  onClose: () => void;
  headerHeight?: number;
  /** Where the arrow points; without it, near the right edge. */
  arrowAnchorX?: number;
  onSeeLeaderBoard: () => void;
  testID?: string;
};

/** A card under the top bar: what banana points are, and the learner's place this month. */
export const ModalDropdownBP = memo(function ModalDropdownBP({
  visible,
  onClose,
  headerHeight = 0,
  arrowAnchorX,
  onSeeLeaderBoard,
  testID,
}: ModalDropdownBPProps) {
  const {alpha, common, neutralsLight} = useTheme().colors;
  const {top} = useSafeAreaInsets();
  const text = useText();
  const name = useAppSelector(selectUserName);
  const photo = useAppSelector(selectUserPhotoURL);
  const entry = useAppSelector(selectOwnMonthlyEntry);
  return (
    <ModalBase
      isOpen={visible}
      onClose={onClose}
      animationPreset="fade"
      statusBarTranslucent
      testID={testID}
    >
      <Pressable
        testID="Banana.DismissOverlay"
        accessible={false}
        onPress={onClose}
        style={{flex: 1, paddingTop: top + headerHeight}}
      >
        <View style={{flex: 1, backgroundColor: alpha[50]}}>
          <View
            style={{
              position: 'absolute',
              zIndex: 1,
              top: -spacing.sm,
              left: arrowAnchorX === undefined ? '72%' : arrowAnchorX - icon.sm / 2,
              width: icon.sm,
              height: icon.sm,
              borderTopWidth: 1,
              borderLeftWidth: 1,
              borderColor: neutralsLight[200],
              backgroundColor: common[50],
              transform: [{rotateX: '45deg'}, {rotateZ: '45deg'}],
            }}
          />
          <View
            style={{
              alignItems: 'flex-start',
              padding: spacing.md,
              borderWidth: 1,
              borderColor: neutralsLight[200],
              borderBottomLeftRadius: defaultBorderRadius,
              borderBottomRightRadius: defaultBorderRadius,
              backgroundColor: common[50],
            }}
          >
            <View style={{flexDirection: 'row', width: '100%'}}>
              <View style={{width: '20%', alignItems: 'center', justifyContent: 'center'}}>
                <ImageBase
                  source={ImageAssets.NEW_ICON_BANANA_BIG}
                  alt="banana icon"
                  style={{width: icon.xxl, height: icon.xxl}}
                />
              </View>
              <View style={{width: '80%'}}>
                <VUText variant="label.md" color={common[700]}>
                  {text('home_txt_banana_point')}
                </VUText>
                <VUText variant="body.sm.default" color={common[700]}>
                  {text('modal_txt_onboard_banana')}
                </VUText>
              </View>
            </View>
            <View style={{width: '100%', paddingTop: spacing.lg, paddingBottom: spacing.sm}}>
              <VUText variant="label.md" color={common[700]}>
                {text('leader_txt_title')}
              </VUText>
              <VUText variant="body.sm.default" color={common[550]}>
                {capitalise(text('leader_txt_thisMonth'))}
              </VUText>
            </View>
            <ListRanking
              name={name || 'Vantuer'}
              photoURL={photo ?? ''}
              bananas={entry?.bananas ?? 0}
              position={entry?.rank}
              isCurrentUser={false}
              containerStyle={{paddingHorizontal: 0}}
            />
            <ButtonLarge
              labelVariant="label.lg"
              testID="ModalDropdownBP.SeeMore"
              onPress={onSeeLeaderBoard}
              style={[
                {alignSelf: 'center', marginTop: spacing.md},
                !isIOS && {borderRadius: radius.xs},
              ]}
            >
              {text('btn_see_leaderboard')}
            </ButtonLarge>
          </View>
        </View>
      </Pressable>
    </ModalBase>
  );
});
