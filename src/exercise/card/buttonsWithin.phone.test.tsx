import type {ReactElement} from 'react';
import {Provider} from 'react-redux';
import {act, create, type ReactTestInstance, type ReactTestRenderer} from 'react-test-renderer';
import {GamesConversation} from '@/games/conversation/GamesConversation';
import {createLearnerStore} from '@/progress/testing';
import {updateIsShowToast} from '@/store/slices/localSettings';
import {Toast} from '@/ui/feedback/Toast';
import {ListVocabularyReview} from '../vocabulary/ListVocabularyReview';
import {CardLearnContent} from './CardLearnContent';

jest.mock('@/platform/platformConstant', () => ({
  ...jest.requireActual('@/platform/platformConstant'),
  isIOS: true,
}));

declare const switchPhoneOff: () => void;
afterAll(() => switchPhoneOff());

const isElement = ({type, props}: ReactTestInstance) =>
  typeof type === 'string' && props.accessible;
function isWithinElement({parent}: ReactTestInstance): boolean {
  return !!parent && (isElement(parent) || isWithinElement(parent));
}

const nothing = () => {};
const sentence = ['sawatdi', 'khrap'];

test.each<[string, ReactElement]>([
  [
    'a card',
    <CardLearnContent
      key="card"
      label={sentence}
      isVolumeShown
      isSpeedShown
      onPressFunctions={{onPlayPress: nothing, onSlowPlayPress: nothing}}
    />,
  ],
  [
    'a line with a gap',
    <GamesConversation
      key="line"
      index={0}
      isLeftConversation
      profileImage={1}
      message="sawatdi khrap"
      hiddenWord="khrap"
      selectedWord="kha"
      isTranslationOn
      onPress={nothing}
      onPlaceholderPress={nothing}
    />,
  ],
  ['a sentence of a review', <ListVocabularyReview key="row" name="1" original={sentence} />],
  ['a toast', <Toast key="toast" isActionButtonVisible showIcon />],
])("an iPhone's screen reader finds the buttons of %s", (_, element) => {
  const store = createLearnerStore({});
  store.dispatch(updateIsShowToast(true));
  let drawn!: ReactTestRenderer;
  act(() => {
    drawn = create(<Provider store={store}>{element}</Provider>);
  });
  const buttons = drawn.root.findAll(
    view => isElement(view) && view.props.accessibilityRole === 'button',
  );
  expect(buttons).not.toHaveLength(0);
  expect(buttons.filter(isWithinElement).map(({props}) => props.testID)).toEqual([]);
  act(() => drawn.unmount());
});
