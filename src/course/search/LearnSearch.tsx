import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {FlashList} from '@shopify/flash-list';
import {useState} from 'react';
import {KeyboardAvoidingView, View} from 'react-native';
import {isSet} from '@/downloads/downloadParams';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useAppSelector} from '@/store/hooks';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {SearchResult} from './SearchResult';
import {findEntries, selectSearchEntries} from './searchEntries';
import {useOpenEntry} from './useOpenEntry';

/** Finds a unit of the course, or a dialogue, by its title. */
export function LearnSearch({
  navigation,
  route,
}: NativeStackScreenProps<HomeRoutes, 'unit-search'>) {
  const text = useText();
  const {background, common} = useTheme().colors;
  const [searchText, setSearchText] = useState('');
  const isSearchUnit = isSet(route.params?.isSearchUnit);
  const entries = useAppSelector(state => selectSearchEntries(state, isSearchUnit));
  const openEntry = useOpenEntry();
  return (
    <VUSafeContainerView
      testID="LearnSearch"
      ignoreBottomPadding
      backgroundColor={background[20]}
      statusBarBackgroundColor={common[50]}
    >
      <NavigationBar
        title={text('search_unit_placeholder_txt')}
        leftIcon={ImageAssets.ICON_BACK}
        onBackButtonPress={() => navigation.goBack()}
        backgroundColor={common[50]}
        isHidePoints
        isProfileIconHidden
        showSearchBar
        searchValue={searchText}
        onChangeText={setSearchText}
        searchPlaceholder={text('txt_search')}
      />
      {searchText ? (
        <VUText
          accessibilityRole="header"
          variant="label.xl"
          color={common[700]}
          style={{marginTop: spacing.md, marginHorizontal: spacing.md}}
        >
          {text('iSpeak_results_txt')}
        </VUText>
      ) : null}
      <KeyboardAvoidingView behavior="padding" style={{flex: 1}}>
        <FlashList
          testID="LearnSearch.FlatList"
          data={findEntries(entries, searchText)}
          keyExtractor={({title}, index) => `${title}${index}`}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{paddingVertical: spacing.sm}}
          renderItem={({item}) => <SearchResult entry={item} onPress={() => openEntry(item)} />}
          ListEmptyComponent={<NothingFound />}
        />
      </KeyboardAvoidingView>
    </VUSafeContainerView>
  );
}

function NothingFound() {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <View style={{alignItems: 'center', gap: spacing.md, padding: spacing.lg}}>
      <ImageBase
        source={ImageAssets.NO_REVIEW}
        alt=""
        resizeMode="contain"
        style={{width: 160, height: 160}}
      />
      <VUText
        variant="body.md.emphasized"
        color={common[700]}
        style={{textAlign: 'center', opacity: 0.7}}
      >
        {text('search_unit_no_result_txt')}
      </VUText>
    </View>
  );
}
