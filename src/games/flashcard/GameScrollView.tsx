import {type ReactNode, useEffect, useRef} from 'react';
import {ScrollView} from 'react-native';

export type GameScrollViewProps = {
  children?: ReactNode;
  isVerticalScrollIndicator?: boolean;
  paddingTop?: number;
  paddingBottom?: number;
  /** Brings the end into view when it turns true. */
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
  const isFirst = useRef(true);
  useEffect(() => {
    if (scrollToEnd && !isFirst.current) view.current?.scrollToEnd({animated: true});
    isFirst.current = false;
  }, [scrollToEnd]);
  return (
    <ScrollView
      ref={view}
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={isVerticalScrollIndicator}
      contentContainerStyle={{paddingTop, paddingBottom}}
    >
      {children}
    </ScrollView>
  );
}
