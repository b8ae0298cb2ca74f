import {weakMapMemoize} from '@reduxjs/toolkit';
import {type ReactNode, useState} from 'react';
import {Provider} from 'react-redux';
import {useOpenUnit} from '@/curriculum/useOpenUnit';
import {useAppStore} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';

type Store = ReturnType<typeof useAppStore>;

/** The same store, in which the course of this moment stays the open one. */
function keepCourse(store: Store): Store {
  const {isUniqueCourse} = store.getState().ui;
  // The same object for the same state, else everything would be drawn again and again.
  const withCourse = weakMapMemoize(
    (state: RootState): RootState =>
      state.ui.isUniqueCourse === isUniqueCourse
        ? state
        : {...state, ui: {...state.ui, isUniqueCourse}},
  );
  return {...store, getState: () => withCourse(store.getState())};
}

/**
 * Its children see the course in which they began. A link or a review may open the other one above a lesson, which
 * goes on below it as if nothing had happened.
 */
export function OwnCourse({children}: {children: ReactNode}) {
  const store = useAppStore();
  const [ownStore] = useState(() => keepCourse(store));
  useOpenUnit();
  return <Provider store={ownStore}>{children}</Provider>;
}
