import {useState} from 'react';
import type {LayoutChangeEvent, ScrollViewProps, ViewStyle} from 'react-native';

export const shouldStoryScroll = (viewportHeight: number, contentHeight: number): boolean =>
  viewportHeight > 0 && contentHeight > viewportHeight;

/** Spreads the content over the place there is, and lets it scroll only when it doesn't fit. */
export function useFitOrScroll(contentStyle: ViewStyle, extra = 0) {
  const [viewport, setViewport] = useState(0);
  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});
  const content = Object.values(heights).reduce((sum, height) => sum + height, extra);
  const scrollEnabled = shouldStoryScroll(viewport, content);
  const scrollViewProps: ScrollViewProps = {
    bounces: false,
    showsVerticalScrollIndicator: false,
    scrollEnabled,
    onLayout: ({nativeEvent}) => setViewport(nativeEvent.layout.height),
    contentContainerStyle: [contentStyle, !scrollEnabled && viewport > 0 && {height: viewport}],
  };
  return {
    scrollViewProps,
    scrollEnabled,
    measure:
      (part: string) =>
      ({nativeEvent: {layout}}: LayoutChangeEvent) =>
        setHeights(known =>
          known[part] === layout.height ? known : {...known, [part]: layout.height},
        ),
  };
}
