import {type ReactNode, useEffect, useRef} from 'react';
import {ScrollView} from 'react-native';

type GameScrollViewProps = {
  children?: ReactNode;
  isVerticalScrollIndicator?: boolean;
  paddingTop?: number;
  paddingBottom?: number;
  /** Brings the end of the content into view when it turns true. */
  scrollToEnd?: boolean;
};

export function GameScrollView({
  children,
  isVerticalScrollIndicator = false,
  paddingTop = 0,
  paddingBottom = 50,
  scrollToEnd = false,
}: GameScrollViewProps) {
  const view = useRef<ScrollView>(null);
  const heights = useRef({frame: 0, content: 0});
  useEffect(() => {
    const {frame, content} = heights.current;
    // Nothing moves only for the room below the content.
    const isEndHidden = content - paddingBottom > frame;
    if (scrollToEnd && isEndHidden) view.current?.scrollToEnd({animated: true});
  }, [scrollToEnd, paddingBottom]);
  return (
    <ScrollView
      ref={view}
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={isVerticalScrollIndicator}
      onLayout={({nativeEvent: {layout}}) => {
        heights.current.frame = layout.height;
      }}
      onContentSizeChange={(_, content) => {
        heights.current.content = content;
      }}
      contentContainerStyle={{paddingTop, paddingBottom}}
    >
      {children}
    </ScrollView>
  );
}
