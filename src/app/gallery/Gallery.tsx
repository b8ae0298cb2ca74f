import {configureStore} from '@reduxjs/toolkit';
import {type ComponentType, useState} from 'react';
import {ScrollView, View} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {hideLaunchScreen} from '@/platform/app/launchScreen';
import {useAppDispatch} from '@/store/hooks';
import {rootReducer} from '@/store/rootReducer';
import {fetchedGlobalLabels} from '@/store/slices/global';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {WindowHost} from '@/ui/sheets/Window';
import {colorTokens} from '@/ui/theme/colors';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {BarsPage} from './BarsPage';
import {ButtonsPage} from './ButtonsPage';
import {FeedbackPage} from './FeedbackPage';
import {ListsPage} from './ListsPage';
import {LongListPage} from './LongListPage';
import {learner} from './learner';
import {SheetsPage} from './SheetsPage';
import {SampleContext} from './samples';
import {TextPage} from './TextPage';
import {TutorPage} from './TutorPage';

const PAGES: Record<string, ComponentType> = {
  text: TextPage,
  buttons: ButtonsPage,
  lists: ListsPage,
  bars: BarsPage,
  sheets: SheetsPage,
  feedback: FeedbackPage,
  tutor: TutorPage,
};

/**
 * Every component in its states. The address picks what shows: `?gallery=lists&lang=th&long`
 * (in Thai, with texts twice as long), `?gallery=500` for the list that is measured.
 */
export default function Gallery() {
  const [query] = useState(() => new URLSearchParams(location.search));
  const isThai = query.get('lang') === 'th';
  const [store] = useState(() => {
    hideLaunchScreen();
    return configureStore({reducer: rootReducer, preloadedState: learner(isThai ? 'th' : 'en')});
  });
  const page = query.get('gallery') || 'text';
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <GestureHandlerRootView style={{flex: 1}}>
          <SampleContext value={{isThai, isLong: query.has('long')}}>
            <WindowHost>
              {page === '500' ? (
                <LongListPage isPlain={query.has('plain')} />
              ) : (
                <Frame page={page} isThai={isThai} />
              )}
            </WindowHost>
          </SampleContext>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </Provider>
  );
}

function Frame({page, isThai}: {page: string; isThai: boolean}) {
  const dispatch = useAppDispatch();
  const [isReady, setReady] = useState(!isThai);
  if (!isReady) {
    import('../../../sample-course/labels/th.json').then(({default: texts}) => {
      const byId = Object.fromEntries(
        Object.entries(texts).map(([key, content]) => [key, {content}]),
      );
      dispatch(fetchedGlobalLabels({content: {allIds: Object.keys(byId), byId}}));
      setReady(true);
    });
    return null;
  }
  const Page = PAGES[page] ?? TextPage;
  const show = (name: string) => {
    const query = new URLSearchParams(location.search);
    query.set('gallery', name);
    location.search = String(query);
  };
  return (
    <VUSafeContainerView ignoreBottomPadding>
      <ScrollView horizontal style={{flexGrow: 0}} contentContainerStyle={{paddingHorizontal: 8}}>
        {Object.keys(PAGES).map(name => (
          <PressableBase key={name} isFullWidth={false} onPress={() => show(name)}>
            <VUText
              variant="label.sm"
              color={name === page ? colorTokens.brand[500] : colorTokens.common[550]}
              style={{paddingHorizontal: spacing.sm}}
            >
              {name}
            </VUText>
          </PressableBase>
        ))}
      </ScrollView>
      <View style={{flex: 1}}>
        <Page />
      </View>
    </VUSafeContainerView>
  );
}
