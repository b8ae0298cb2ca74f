import type {ReactElement} from 'react';
import {
  FlatList,
  type FlatListProps,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {spacing} from '@/ui/theme/tokens';

const LINE = {left: 20, width: 2};
const CIRCLE = 16;

export type TimelineItem = {
  description: ReactElement;
  /** Drawn in the row's circle. */
  icon: ImageSourcePropType;
  circleColor?: string;
  /** Of the line along this row. */
  lineColor?: string;
  eventContainerStyle?: StyleProp<ViewStyle>;
};

type TimelineProps = {
  data: TimelineItem[];
  backgroundColor: string;
  lineColor: string;
  /** Moves the circles to the right. */
  lineWidth: number;
  /** The line goes on below the last circle. */
  renderFullLine?: boolean;
  /** Draws a rule under each row. */
  separator?: boolean;
  separatorStyle?: StyleProp<ViewStyle>;
  onEventPress?: (item: TimelineItem) => void;
  style?: StyleProp<ViewStyle>;
  listViewContainerStyle?: StyleProp<ViewStyle>;
  eventContainerStyle?: StyleProp<ViewStyle>;
  detailContainerStyle?: StyleProp<ViewStyle>;
  eventDetailStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  /** Anything else for the list, also in place of what is set here. */
  options?: Partial<FlatListProps<TimelineItem>>;
};

/** Rows along a line, from the circle of the first to the circle of the last. */
export function Timeline(props: TimelineProps) {
  const {data, backgroundColor, style, listViewContainerStyle, options} = props;
  return (
    <FlatList
      data={data}
      extraData={props}
      keyExtractor={(_, index) => String(index)}
      style={[{flex: 1, backgroundColor}, style]}
      contentContainerStyle={[{paddingBottom: spacing.sm}, listViewContainerStyle]}
      renderItem={({item, index}) => <Row {...props} item={item} index={index} />}
      {...options}
    />
  );
}

function Row({
  item,
  index,
  data,
  backgroundColor,
  lineColor,
  lineWidth,
  renderFullLine = false,
  separator = false,
  separatorStyle,
  onEventPress,
  eventContainerStyle,
  detailContainerStyle,
  eventDetailStyle,
  iconStyle,
}: TimelineProps & {item: TimelineItem; index: number}) {
  const mask: ViewStyle = {
    ...LINE,
    position: 'absolute',
    zIndex: 1,
    height: '50%',
    backgroundColor,
    pointerEvents: 'none',
  };
  // A disabled press area would count what stands in it as disabled, too.
  const area = {testID: `Timeline.item.${index + 1}`, style: detailContainerStyle};
  const details = (
    <>
      <View style={[{paddingVertical: 10}, eventDetailStyle]}>
        <View style={{backgroundColor}}>{item.description}</View>
      </View>
      {separator ? (
        <View style={[{height: 1, marginVertical: 10, backgroundColor}, separatorStyle]} />
      ) : null}
    </>
  );
  return (
    <View style={{flexDirection: 'row', alignItems: 'center', backgroundColor}}>
      <View
        style={[
          {
            flex: 1,
            marginLeft: LINE.left,
            paddingLeft: 10,
            borderLeftWidth: LINE.width,
            borderLeftColor: item.lineColor ?? lineColor,
          },
          eventContainerStyle,
          item.eventContainerStyle,
        ]}
      >
        {onEventPress ? (
          <Pressable {...area} onPress={() => onEventPress(item)}>
            {details}
          </Pressable>
        ) : (
          <View {...area}>{details}</View>
        )}
      </View>
      <View
        style={{
          position: 'absolute',
          zIndex: 10,
          left: 8 + lineWidth + 1.5,
          borderRadius: CIRCLE / 2,
          backgroundColor: item.circleColor,
        }}
      >
        <ImageBase source={item.icon} alt="" style={[{width: CIRCLE, height: CIRCLE}, iconStyle]} />
      </View>
      {index === 0 ? <View style={[mask, {top: 0}]} /> : null}
      {index === data.length - 1 && !renderFullLine ? <View style={[mask, {bottom: 0}]} /> : null}
    </View>
  );
}
