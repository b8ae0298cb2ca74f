import {useState} from 'react';
import {ScrollView, View} from 'react-native';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {SettingsNavigationBar} from '@/motivation/top-bar/SettingsNavigationBar';
import {NavigationBarButton} from '@/ui/navigation/NavigationBarButton';
import {TopAppBar} from '@/ui/navigation/TopAppBar';
import {TopAppBarContextContent} from '@/ui/navigation/TopAppBarContextContent';
import {spacing} from '@/ui/theme/tokens';
import {Group, useSample} from './samples';

export function BarsPage() {
  const sample = useSample();
  const [term, setTerm] = useState('');
  const back = ImageAssets.NEW_ICON_ARROW_LEFT;
  return (
    <ScrollView contentContainerStyle={{gap: spacing.lg, paddingVertical: spacing.md}}>
      <Group title="NavigationBar of the course">
        <NavigationBar
          testID="Gallery.Bar"
          isHideBackButton
          isProfileIconHidden
          isBottomSectionVisible
          showLanguageSelector
          shouldAlignRightItems
          isStreakRedDotShown
          showSearch
        />
      </Group>
      <Group title="NavigationBar">
        <NavigationBar title={sample('title')} />
        <NavigationBar
          title={sample('name')}
          isCustomizedRightIcon
          isTitleCentered
          leftIcon={back}
        />
        <NavigationBar title={sample('name')} isProfileIconHidden isTopBananaAndCoinVisible />
        <NavigationBar
          title={sample('name')}
          isProfileIconHidden
          showSearchBar
          searchPlaceholder={sample('short')}
          searchValue={term}
          onChangeText={setTerm}
        />
        <SettingsNavigationBar title={sample('title')} rightText="Done" />
      </Group>
      <Group title="TopAppBar">
        <TopAppBar
          title={sample('title')}
          leadingImage={back}
          haveBottomBorder
          hasStandardNavHeight
        />
        <TopAppBar
          title={sample('name')}
          leadingImage={back}
          trailingImage={ImageAssets.PLACEHOLDER_AVATAR}
          isAvatar
        />
        <TopAppBar variant="custom" leadingImage={back} showSkipButton rightBtnText="Skip" />
        <TopAppBar variant="softNotification" leadingImage={back} rightBtnText="Skip" />
      </Group>
      <Group title="TopAppBarContextContent">
        <TopAppBarContextContent
          px={spacing.md}
          title={{text: 'How well do you know %language%?', description: sample('body')}}
        />
      </Group>
      <Group title="NavigationBarButton">
        <View style={{flexDirection: 'row', justifyContent: 'space-between', paddingTop: 32}}>
          {(['active', 'idle', 'disabled', 'badge'] as const).map(state => (
            <NavigationBarButton
              key={state}
              state={state}
              label={sample('name')}
              iconImage={ImageAssets.NEW_ICON_BANANA}
              showDot={state === 'idle'}
            />
          ))}
        </View>
      </Group>
    </ScrollView>
  );
}
