import {type ComponentType, type ReactNode, useEffect, useState} from 'react';
import {View} from 'react-native';
import {whenIdle} from '@/lib/whenIdle';
import {navigationRef} from '@/navigation/navigationRef';
import {ButtonLarge} from '../buttons/ButtonLarge';
import {ScreenSpinner} from '../feedback/ScreenSpinner';
import {useText} from '../texts/useLabels';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

type Source<Props> = {load: () => Promise<ComponentType<Props>>; screen?: ComponentType<Props>};

/**
 * A screen whose code is fetched when it first opens. React's own `lazy` would remember a failed
 * download for as long as the app runs; here the learner can try again.
 */
export function lazyScreen<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): ((props: Props) => ReactNode) & {preload: () => Promise<void>} {
  const source: Source<Props> = {
    async load() {
      source.screen = await load();
      return source.screen;
    },
  };
  return Object.assign((props: Props) => <LazyScreen source={source} screenProps={props} />, {
    /** Fetches the code ahead, for a screen that will surely open. */
    async preload() {
      await source.load().catch(() => {}); // opening the screen tries again
    },
  });
}

const isLazy = (screen: object): screen is {preload: () => Promise<void>} => 'preload' in screen;

/** Fetches the code of those that are lazy, each in an idle moment of its own; gives its cancelling. */
export function preloadInTurn(screens: readonly object[]): () => void {
  const waiting = screens.filter(isLazy);
  let cancel = () => {};
  const goOn = () => {
    cancel = whenIdle(() => void waiting.shift()?.preload().then(goOn));
  };
  goOn();
  return () => {
    waiting.length = 0;
    cancel();
  };
}

function LazyScreen<Props extends object>({
  source,
  screenProps,
}: {
  source: Source<Props>;
  screenProps: Props;
}) {
  const [{Screen, hasFailed}, setState] = useState<{
    Screen?: ComponentType<Props>;
    hasFailed: boolean;
  }>(() => ({Screen: source.screen, hasFailed: false}));

  useEffect(() => {
    if (Screen || hasFailed) return;
    let isGone = false;
    source.load().then(
      screen => {
        if (!isGone) setState({Screen: screen, hasFailed: false});
      },
      () => {
        if (!isGone) setState({hasFailed: true});
      },
    );
    return () => {
      isGone = true;
    };
  }, [source, Screen, hasFailed]);

  if (Screen) return <Screen {...screenProps} />;
  return hasFailed ? <Failed onRetry={() => setState({hasFailed: false})} /> : <Loading />;
}

const CENTERED = {
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  padding: spacing.lg,
  gap: spacing.md,
} as const;

function Loading() {
  const {brand, common} = useTheme().colors;
  return (
    <View style={[CENTERED, {backgroundColor: common[50]}]} testID="LazyScreen.Loading">
      <ScreenSpinner color={brand[500]} />
    </View>
  );
}

function Failed({onRetry}: {onRetry: () => void}) {
  const text = useText();
  const {common} = useTheme().colors;
  return (
    <View style={[CENTERED, {backgroundColor: common[50]}]} testID="LazyScreen.Failed">
      <VUText variant="title.sm" color={common[700]} style={{textAlign: 'center'}}>
        {text('txt_something_wrong')}
      </VUText>
      <VUText variant="body.md.default" color={common[550]} style={{textAlign: 'center'}}>
        {text('modal_txt_internet_offline')}
      </VUText>
      <ButtonLarge variant="main" onPress={onRetry} testID="LazyScreen.TryAgain">
        {text('speaking_btn_try_again')}
      </ButtonLarge>
      {navigationRef.isReady() && navigationRef.canGoBack() ? (
        <ButtonLarge variant="quitModalButton" onPress={() => navigationRef.goBack()}>
          {text('btn_go_back')}
        </ButtonLarge>
      ) : null}
    </View>
  );
}
