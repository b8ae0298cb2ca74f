import {
  memo,
  type ReactNode,
  type Ref,
  startTransition,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {type NativeScrollEvent, ScrollView, StyleSheet, View} from 'react-native';
import {JOURNEY_PATH_HEIGHT} from '@/curriculum/tiles/pathTiles';
import {getWindowSize} from '@/platform/device/windowSize';
import {LIST_PADDING} from './journeyLayout';

export type PathListHandle = {
  /** To an offset that may depend on how much of the list shows; past the end means the end. */
  scrollTo(getOffset: (viewportHeight: number) => number, isAnimated: boolean): void;
};

type Range = {from: number; to: number};

/** Rows are added and dropped a few at a time, not one by one. */
const STEP = 2;

/** The rows that show at an offset, and some screens of rows around them. */
function getRange(offset: number, height: number, count: number, screensAround: number): Range {
  const end = Math.max(0, LIST_PADDING + count * JOURNEY_PATH_HEIGHT - height);
  const top = Math.min(offset, end) - LIST_PADDING - screensAround * height;
  const bottom = top + (1 + 2 * screensAround) * height;
  const from = Math.floor(top / JOURNEY_PATH_HEIGHT / STEP) * STEP;
  const to = Math.ceil(bottom / JOURNEY_PATH_HEIGHT / STEP) * STEP;
  return {from: Math.max(0, from), to: Math.min(count, to)};
}

const contains = (outer: Range, inner: Range) => outer.from <= inner.from && outer.to >= inner.to;

const SCREENS_AROUND = 1;

/** The bars above and below the list are never lower. Rows behind them would only delay the first frame. */
const BARS_HEIGHT = 190;

/**
 * A long list whose rows are all equally high. So every place in it is known before anything is drawn:
 * it opens at the right one at once, and only the rows around the screen exist.
 */
export function PathList<Item extends {key: string}>({
  ref,
  items,
  renderItem,
  footer,
  getInitialOffset,
  onScroll,
}: {
  ref: Ref<PathListHandle>;
  items: readonly Item[];
  renderItem: (item: Item) => ReactNode;
  footer?: ReactNode;
  getInitialOffset: (viewportHeight: number) => number;
  onScroll: (event: NativeScrollEvent) => void;
}) {
  const frameRef = useRef<View>(null);
  const contentRef = useRef<View>(null);
  const scrollRef = useRef<ScrollView>(null);
  const [{initialOffset, firstRange}] = useState(() => {
    const height = getWindowSize().height - BARS_HEIGHT;
    const offset = getInitialOffset(height);
    return {initialOffset: offset, firstRange: getRange(offset, height, items.length, 0)};
  });
  const [range, setRange] = useState(firstRange);

  /** What was asked for last: the list may move again before that is drawn. */
  const latest = useRef(firstRange);

  function showRowsAt(offset: number, height: number) {
    const visible = getRange(offset, height, items.length, 0);
    const wanted = getRange(offset, height, items.length, SCREENS_AROUND);
    const asked = latest.current;
    // The next rows are prepared in small pieces between frames; a gap on the screen can't wait.
    const isGap = !contains(range, visible) || !contains(asked, visible);
    if (!isGap && wanted.from === asked.from && wanted.to === asked.to) return;
    latest.current = wanted;
    if (isGap) setRange(wanted);
    else startTransition(() => setRange(wanted));
  }

  useImperativeHandle(ref, () => ({
    scrollTo(getOffset, isAnimated) {
      const height = heightOf(frameRef.current) || getWindowSize().height;
      const end = Math.max(0, heightOf(contentRef.current) - height);
      const y = Math.min(getOffset(height), end);
      if (!isAnimated) showRowsAt(y, height);
      scrollRef.current?.scrollTo({y, animated: isAnimated});
    },
  }));

  return (
    <View ref={frameRef} style={styles.frame}>
      <ScrollView
        ref={scrollRef}
        contentOffset={{x: 0, y: Number.isFinite(initialOffset) ? initialOffset : 0}}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        onScroll={({nativeEvent}) => {
          // A browser still reports the end of a scroll when another screen has hidden the list.
          if (nativeEvent.layoutMeasurement.height === 0) return;
          showRowsAt(nativeEvent.contentOffset.y, nativeEvent.layoutMeasurement.height);
          onScroll(nativeEvent);
        }}
      >
        <View ref={contentRef} style={styles.content}>
          <View style={{height: items.length * JOURNEY_PATH_HEIGHT}}>
            {items.slice(range.from, range.to).map((item, i) => (
              <Row key={item.key} index={range.from + i} item={item} renderItem={renderItem} />
            ))}
          </View>
          {/* Out of sight at first, it comes with the rows around the screen. */}
          {range !== firstRange || range.to >= items.length ? footer : null}
        </View>
      </ScrollView>
    </View>
  );
}

type RowProps<Item> = {index: number; item: Item; renderItem: (item: Item) => ReactNode};

/** Drawn once: rows that come and go beside it don't concern it. */
const Row = memo(function Row<Item>({index, item, renderItem}: RowProps<Item>) {
  return <View style={[styles.row, {top: index * JOURNEY_PATH_HEIGHT}]}>{renderItem(item)}</View>;
}) as <Item>(props: RowProps<Item>) => ReactNode;

/** Also right before the first frame, when no layout event has come yet. */
const heightOf = (view: View | null): number =>
  (view as unknown as Element | null)?.getBoundingClientRect().height ?? 0;

const styles = StyleSheet.create({
  frame: {flex: 1},
  content: {padding: LIST_PADDING},
  row: {position: 'absolute', left: 0, right: 0, height: JOURNEY_PATH_HEIGHT},
});
