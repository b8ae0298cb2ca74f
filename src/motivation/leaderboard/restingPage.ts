import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';

type ScrollEvent = Pick<NativeSyntheticEvent<NativeScrollEvent>, 'nativeEvent'>;

/** How far from a page, in pages, a scroll view may come to rest. */
const TOLERANCE = 0.02;

function getPosition({nativeEvent}: ScrollEvent, pageCount: number): number {
  const {contentOffset, layoutMeasurement} = nativeEvent;
  return Math.min(Math.max(contentOffset.x / layoutMeasurement.width, 0), pageCount - 1);
}

/** The page of a row that is nearest to where it has been scrolled. */
export const calculatePageOnScroll = (event: ScrollEvent, pageCount: number): number =>
  Math.round(getPosition(event, pageCount));

/** The page at which a row of pages rests; nothing while it is on its way. */
export function getRestingPage(event: ScrollEvent, pageCount: number): number | undefined {
  const page = calculatePageOnScroll(event, pageCount);
  return Math.abs(getPosition(event, pageCount) - page) < TOLERANCE ? page : undefined;
}
