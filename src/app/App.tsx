import {NavigationContainer} from '@react-navigation/native';
import {QueryClientProvider} from '@tanstack/react-query';
import {useEffect, useLayoutEffect, useState} from 'react';
import {View} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {navigationRef} from '@/navigation/navigationRef';
import {setDocumentLanguage} from '@/platform/app/documentLanguage';
import {GestureRoot} from '@/platform/app/gestureRoot';
import {hideLaunchScreen} from '@/platform/app/launchScreen';
import {giveAudioBack} from '@/platform/media/audioTurn';
import {screenView} from '@/platform/media/screenView';
import {useAppSelector} from '@/store/hooks';
import {queryClient} from '@/store/queryClient';
import {selectIsUserLoggedIn, selectNativeLanguageCode} from '@/store/slices/auth';
import {store} from '@/store/store';
import {LoadingSpinner} from '@/ui/feedback/LoadingSpinner';
import {WindowHost} from '@/ui/sheets/Window';
import {AppContainerImport} from './container/AppContainerImport';
import {LearnerHome, noteNextStart, preloadExpectedHome} from './container/learnerHome';
import {ErrorBoundary} from './ErrorBoundary';
import {MarketingEmailToast} from './MarketingEmailToast';
import {ServiceController} from './services/ServiceController';
import {connectModules} from './start/connectModules';
import {persister} from './start/persister';
import {prepareRuntime} from './start/prepareRuntime';
import {useAppStartup} from './start/useAppStartup';
import {useBackNavigation} from './start/useBackNavigation';
import {useDevTools} from './start/useDevTools';
import {useIsRehydrated} from './start/useIsRehydrated';
import {useWidgetDeepLink} from './widget/useWidgetDeepLink';

prepareRuntime();
connectModules();
preloadExpectedHome();

export function App() {
  return (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>
        <ErrorBoundary>
          <AppContent />
        </ErrorBoundary>
      </QueryClientProvider>
    </Provider>
  );
}

export function AppContent() {
  useAppStartup();
  useDevTools({navigationRef});
  const isRehydrated = useIsRehydrated();
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <GestureRoot style={{flex: 1}}>{isRehydrated ? <AppNavigation /> : null}</GestureRoot>
    </SafeAreaProvider>
  );
}

function AppNavigation() {
  const [areServicesDue, setAreServicesDue] = useState(false);
  // The launch picture stays until there is something to show in its place. In a browser other effects
  // would keep it longer: they follow the first frame, and those of home take their time.
  useLayoutEffect(() => {
    const showFirstScreen = () => {
      hideLaunchScreen();
      void persister.finished.then(() => setAreServicesDue(true));
    };
    if (selectIsUserLoggedIn(store.getState())) void LearnerHome.preload().then(showFirstScreen);
    else showFirstScreen();
  }, []);
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  useEffect(() => noteNextStart(isUserLoggedIn), [isUserLoggedIn]);
  const language = useAppSelector(selectNativeLanguageCode);
  useEffect(() => setDocumentLanguage(language), [language]);
  useBackNavigation();
  useWidgetDeepLink();
  return (
    // Links and features name a screen by its route alone, also one that a nested navigator holds.
    <NavigationContainer
      documentTitle={{enabled: false}}
      ref={navigationRef}
      navigationInChildEnabled
      onStateChange={giveAudioBack}
    >
      <WindowHost>
        {areServicesDue ? <ServiceController /> : null}
        <View ref={screenView} collapsable={false} style={{flex: 1}}>
          <AppContainerImport />
        </View>
        <LoadingSpinner />
        <MarketingEmailToast />
      </WindowHost>
    </NavigationContainer>
  );
}
