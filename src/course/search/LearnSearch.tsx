import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {FlashList} from '@shopify/flash-list';
import {useState} from 'react';
import {KeyboardAvoidingView} from 'react-native';
import {isSet} from '@/downloads/downloadParams';
import {ImageAssets} from '@/images/imageAssets';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useAppSelector} from '@/store/hooks';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useText} from '@/ui/texts/useLabels';
import {appBoldFontFamily} from '@/ui/theme/olderLayout';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUPlainText} from '@/ui/typography/VUPlainText';
import {SearchResult} from './SearchResult';
import {findEntries, selectSearchEntries} from './searchEntries';
import {useOpenEntry} from './useOpenEntry';

/** The family has no face between its regular and its bold one. */
const SEMIBOLD = {fontFamily: appBoldFontFamily, fontWeight: '600'} as const;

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
        <VUPlainText
          accessibilityRole="header"
          customStyle={[
            SEMIBOLD,
            {fontSize: 20, marginTop: spacing.md, marginHorizontal: spacing.md},
          ]}
        >
          {text('iSpeak_results_txt')}
        </VUPlainText>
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
  return (
    <VUPlainText
      customStyle={[
        SEMIBOLD,
        {fontSize: 17, textAlign: 'center', padding: spacing.lg, opacity: 0.7},
      ]}
    >
      {text('search_unit_no_result_txt')}
    </VUPlainText>
  );
}
