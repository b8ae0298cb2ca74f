import {CommonActions, useNavigation, useRoute} from '@react-navigation/native';
import {useEffect} from 'react';
import {whenIdle} from '@/lib/whenIdle';

/**
 * The end of a lesson, or a link, opens home above what was there. What lies below would go on
 * living, an older home with its whole course path among it, and the back button would lead there.
 */
export function useOnlyHome(): void {
  const navigation = useNavigation();
  const {key} = useRoute();

  useEffect(
    () =>
      whenIdle(() => {
        const state = navigation.getState();
        const place = state?.routes.findIndex(route => route.key === key) ?? 0;
        if (!state || place <= 0) return;
        const routes = state.routes.slice(place);
        navigation.dispatch(
          CommonActions.reset({...state, routes, index: state.index - place} as typeof state),
        );
      }),
    [navigation, key],
  );
}
