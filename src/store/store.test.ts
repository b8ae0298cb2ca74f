import {store} from './store';

test('creates', async () => {
  expect(Object.keys(store.getState())).toHaveLength(30);
});
