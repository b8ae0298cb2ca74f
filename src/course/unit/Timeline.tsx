import type {ReactElement} from 'react';
import {FlatList, type ImageSourcePropType, View, type ViewStyle} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

const LINE_LEFT = 20;
const LINE_WIDTH = 2;
const CIRCLE = 16;

export type TimelineItem = {
  description: ReactElement;
  /** Drawn in the row's circle. */
  icon: ImageSourcePropType;
};

type TimelineProps = {
  data: TimelineItem[];
  header: ReactElement;
  backgroundColor: string;
  lineColor: string;
};

/** Rows along a line, from the circle of the first to the circle of the last. */
export function Timeline({data, header, backgroundColor, lineColor}: TimelineProps) {
  const {common} = useTheme().colors;
  const mask: ViewStyle = {
    position: 'absolute',
    left: LINE_LEFT,
    width: LINE_WIDTH,
    height: '50%',
    backgroundColor,
  };
  return (
    <FlatList
      data={data}
      keyExtractor={(_, index) => String(index)}
      ListHeaderComponent={header}
      showsVerticalScrollIndicator={false}
      style={{flex: 1, backgroundColor}}
      contentContainerStyle={{paddingBottom: spacing.sm}}
      renderItem={({item: {description, icon}, index}) => (
        <View style={{justifyContent: 'center'}}>
          <View
            testID={`Timeline.item.${index + 1}`}
            style={{
              marginLeft: LINE_LEFT,
              paddingLeft: 10,
              borderLeftWidth: LINE_WIDTH,
              borderLeftColor: lineColor,
            }}
          >
            {description}
          </View>
          {index === 0 ? <View style={[mask, {top: 0}]} /> : null}
          {index === data.length - 1 ? <View style={[mask, {bottom: 0}]} /> : null}
          <ImageBase
            source={icon}
            alt=""
            style={{
              position: 'absolute',
              left: LINE_LEFT + (LINE_WIDTH - CIRCLE) / 2,
              width: CIRCLE,
              height: CIRCLE,
              borderRadius: CIRCLE / 2,
              backgroundColor: common[50],
            }}
          />
        </View>
      )}
    />
  );
}
