import {type ReactNode, useState} from 'react';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  View,
} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {navigationRef} from '@/navigation/navigationRef';
import {
  useCurrentStreak,
  useHasUserLearnedToday,
  useStreakSaver,
} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {profileSelectors} from '@/store/slices/profile';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {InputFieldSearch} from '@/ui/inputs/InputFieldSearch';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {icon, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {BananaPointsMiniView} from './BananaPointsMiniView';
import {CourseFlagButton} from './CourseFlagButton';
import {PopOverModal} from './PopOverModal';
import {ProfileButton} from './ProfileButton';

const CUSTOM_TITLE_STYLE_PADDING_RIGHT = 15;
const NORMAL_TITLE_STYLE_PADDING_RIGHT = 25;
const CLOSE_BUTTON_PADDING = 12;

type NavigationBarProps = {
  testID?: string;
  backgroundColor?: string;
  onBackButtonPress?: () => void;
  leftIcon?: ImageSourcePropType;
  leftIconStyle?: StyleProp<ImageStyle>;
  isHideBackButton?: boolean;
  isLeftIconAdjusted?: boolean;
  isCustomTitleStyle?: boolean;
  title?: string;
  titlePx?: number;
  titlePy?: number;
  isTitleCentered?: boolean;
  /** Beside the title. */
  badge?: ReactNode;
  isNotes?: boolean;
  rightIcon?: ImageSourcePropType;
  onRightIconPress?: () => void;
  isProfileIconHidden?: boolean;
  /** The profile button leads to the settings instead. */
  isCustomizedRightIcon?: boolean;
  isChangeCourseOnRight?: boolean;
  isTopBananaAndCoinVisible?: boolean;
  rightText?: string;
  textStyle?: StyleProp<TextStyle>;
  /** The right text closes the whole flow and goes home, or only goes back. */
  isDoneClosed?: boolean;
  isBottomSectionVisible?: boolean;
  showLanguageSelector?: boolean;
  isHidePoints?: boolean;
  isStreakRedDotShown?: boolean;
  showSearch?: boolean;
  isLearnScene?: boolean;
  shouldAlignRightItems?: boolean;
  isSeparatorVisible?: boolean;
  showBottomBorder?: boolean;
  bottomSeparatorColor?: string;
  showSearchBar?: boolean;
  searchValue?: string;
  onChangeText?: (text: string) => void;
  searchPlaceholder?: string;
};

/** The top bar of the learning, review, profile and settings screens. */
export function NavigationBar(props: NavigationBarProps) {
  const {
    testID,
    backgroundColor,
    isBottomSectionVisible = false,
    isSeparatorVisible = true,
    showBottomBorder = true,
    bottomSeparatorColor,
    showSearchBar = false,
    searchValue,
    onChangeText,
    searchPlaceholder,
  } = props;
  const {neutralsLight} = useTheme().colors;
  const ground = backgroundColor ?? neutralsLight[100];
  return (
    <View
      testID={testID}
      style={[
        {width: '100%', backgroundColor: ground},
        isSeparatorVisible && {
          borderBottomWidth: showBottomBorder ? 1 : 0,
          borderBottomColor: bottomSeparatorColor ?? neutralsLight[100],
        },
      ]}
    >
      <TopRow {...props} />
      {isBottomSectionVisible ? <BottomRow {...props} backgroundColor={ground} /> : null}
      {showSearchBar ? (
        <InputFieldSearch
          testID="LearnSearch.SearchBar"
          placeHolderText={searchPlaceholder}
          placeHolderTextFocused={searchPlaceholder}
          searchTerm={searchValue}
          setSearchTerm={text => onChangeText?.(text)}
        />
      ) : null}
    </View>
  );
}

function TopRow({
  testID,
  onBackButtonPress,
  leftIcon = ImageAssets.NEW_ICON_CLOSE,
  leftIconStyle,
  isHideBackButton = false,
  isLeftIconAdjusted = false,
  isCustomTitleStyle = false,
  title,
  titlePx = 0,
  titlePy = 0,
  isTitleCentered = false,
  badge,
  isNotes = false,
  rightIcon,
  onRightIconPress,
  isProfileIconHidden = false,
  isCustomizedRightIcon = false,
  isChangeCourseOnRight = false,
  isTopBananaAndCoinVisible = false,
  rightText,
  textStyle,
  isDoneClosed = true,
}: NavigationBarProps) {
  const {brand, common} = useTheme().colors;
  const isEmpty =
    isHideBackButton &&
    isProfileIconHidden &&
    !title &&
    !rightIcon &&
    !isChangeCourseOnRight &&
    !isTopBananaAndCoinVisible &&
    !rightText;
  if (isEmpty) return null;

  const backPadding = isLeftIconAdjusted ? CLOSE_BUTTON_PADDING : 0;
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: isProfileIconHidden ? 'center' : 'space-between',
        minHeight: 56,
        paddingLeft: isLeftIconAdjusted ? spacing.xs : spacing.md,
        paddingRight: isCustomizedRightIcon ? spacing.base : spacing.md,
      }}
    >
      <View
        style={{
          flex: 1,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: isTitleCentered ? 'center' : 'flex-start',
          gap: badge ? spacing.sm : 0,
          marginVertical: isNotes ? spacing.xs : 0,
        }}
      >
        {isHideBackButton ? null : (
          <PressableBase
            testID={testID && `${testID}.BackButton`}
            accessibilityRole="button"
            accessibilityLabel="close button"
            isFullWidth={false}
            hitSlop={spacing.base}
            onPress={onBackButtonPress}
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              justifyContent: 'center',
              paddingVertical: backPadding,
              paddingLeft: backPadding,
              paddingRight: isCustomTitleStyle
                ? CUSTOM_TITLE_STYLE_PADDING_RIGHT
                : NORMAL_TITLE_STYLE_PADDING_RIGHT,
            }}
          >
            <ImageBase
              source={leftIcon}
              alt="close button"
              style={[{width: icon.md, height: icon.md}, leftIconStyle]}
            />
          </PressableBase>
        )}
        {title ? (
          <VUText
            variant="title.sm"
            color={common[700]}
            testID={testID && `${testID}.title`}
            accessibilityRole="header"
            numberOfLines={2}
            style={{
              flexShrink: 1,
              textAlign: 'center',
              paddingHorizontal: titlePx,
              paddingVertical: titlePy,
            }}
          >
            {title}
          </VUText>
        ) : null}
        {badge}
      </View>
      {rightIcon ? (
        <PressableBase
          testID={`${testID}.rightIconButton`}
          accessibilityRole="button"
          accessibilityLabel="right icon"
          isFullWidth={false}
          hitSlop={spacing.sm}
          onPress={onRightIconPress}
        >
          <ImageBase
            source={rightIcon}
            alt="right icon"
            style={{width: icon.md, height: icon.md}}
          />
        </PressableBase>
      ) : null}
      {isProfileIconHidden ? null : (
        <ProfileButton isSettings={isCustomizedRightIcon} testID={`${testID}.RightIcon`} />
      )}
      {isChangeCourseOnRight ? <CourseFlagButton testID={`${testID}.FlagIcon`} /> : null}
      {isTopBananaAndCoinVisible ? <BananaPointsMiniView /> : null}
      {rightText ? (
        <VUText
          color={brand[500]}
          accessibilityRole="button"
          suppressHighlighting
          onPress={() => {
            if (isDoneClosed) navigationRef.navigate('home');
            else navigationRef.goBack();
          }}
          style={[{alignSelf: 'center', marginLeft: spacing.sm}, textStyle]}
        >
          {rightText}
        </VUText>
      ) : null}
    </View>
  );
}

function BottomRow({
  testID,
  backgroundColor,
  showLanguageSelector = false,
  isHidePoints = false,
  isStreakRedDotShown = false,
  showSearch = false,
  isLearnScene,
  shouldAlignRightItems = false,
}: NavigationBarProps) {
  const [height, setHeight] = useState(0);
  const bananas = useAppSelector(profileSelectors.selectBananas);
  const streak = useCurrentStreak();
  const streakSaver = useStreakSaver();
  const hasUserLearnedToday = useHasUserLearnedToday();
  const counter = {
    visible: !isHidePoints,
    headerHeight: height,
    isStreakRedDotShown,
    hasUserLearnedToday,
    streakSaver,
  };
  const items = (
    <>
      <PopOverModal {...counter} bananas={bananas} testID={`${testID}.BananaPoints`} />
      <PopOverModal {...counter} isStreak streak={streak} testID={`${testID}.Streak`} />
      {showSearch ? (
        <PressableBase
          testID={`${testID}.SearchButton`}
          accessibilityRole="button"
          accessibilityLabel="search icon"
          isFullWidth={false}
          onPress={() => navigationRef.navigate('unit-search', {isSearchUnit: isLearnScene})}
          style={{paddingHorizontal: spacing.sm}}
        >
          <ImageBase
            source={ImageAssets.SEARCH_ICON}
            alt="search icon"
            style={{width: icon.md, height: icon.md}}
          />
        </PressableBase>
      ) : null}
    </>
  );
  return (
    <View
      onLayout={event => setHeight(event.nativeEvent.layout.height)}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        width: '100%',
        height: 48,
        paddingHorizontal: spacing.md,
        backgroundColor,
      }}
    >
      {showLanguageSelector ? <CourseFlagButton testID={`${testID}.FlagIcon`} /> : null}
      {shouldAlignRightItems ? (
        <View style={{flexDirection: 'row', alignItems: 'center', marginLeft: 'auto'}}>
          {items}
        </View>
      ) : (
        items
      )}
    </View>
  );
}
