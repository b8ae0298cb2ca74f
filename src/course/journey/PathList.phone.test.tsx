import {ScrollView, Text} from 'react-native';
import {act, create, type ReactTestRenderer} from 'react-test-renderer';
import {JOURNEY_PATH_HEIGHT} from '@/curriculum/tiles/pathTiles';
import {PathList} from './PathList';

test('rows are where the list stands, also when it moved twice before it was drawn', () => {
  const items = Array.from({length: 40}, (_, index) => ({key: String(index)}));
  let list!: ReactTestRenderer;
  act(() => {
    list = create(
      <PathList
        ref={null}
        items={items}
        renderItem={({key}) => <Text>{key}</Text>}
        getInitialOffset={() => 30 * JOURNEY_PATH_HEIGHT}
        onScroll={() => {}}
      />,
    );
  });
  const scrollTo = (...places: number[]) =>
    act(() => {
      const {onScroll} = list.root.findByType(ScrollView).props;
      for (const place of places) {
        const contentOffset = {x: 0, y: place * JOURNEY_PATH_HEIGHT};
        onScroll({nativeEvent: {contentOffset, layoutMeasurement: {width: 390, height: 600}}});
      }
    });
  scrollTo(30);
  scrollTo(0, 30);
  const rows = list.root.findAllByType(Text).map(({props}) => props.children);
  expect(rows).toContain('31');
});
