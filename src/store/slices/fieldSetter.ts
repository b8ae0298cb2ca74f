import type {PayloadAction} from '@reduxjs/toolkit';

/** Case reducers that store their payload in one field: `const set = fieldSetter<UiState>(); set('appState')`. */
export const fieldSetter =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, {payload}: PayloadAction<State[Field]>) => {
    state[field] = payload;
  };
