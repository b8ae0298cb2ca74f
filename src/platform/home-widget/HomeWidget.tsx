import {FlexWidget, TextWidget} from 'react-native-android-widget';
import type {WidgetFace} from './describeWidget';

export function HomeWidget({streak, text, link}: WidgetFace) {
  // The library calls it as a plain function, where the compiler's hook would throw.
  'use no memo';
  return (
    <FlexWidget
      clickAction="OPEN_URI"
      clickActionData={{uri: link}}
      accessibilityLabel={streak > 0 ? `${streak} days. ${text}` : text}
      style={{
        width: 'match_parent',
        height: 'match_parent',
        flexDirection: 'row',
        alignItems: 'center',
        padding: 16,
        borderRadius: 20,
        backgroundColor: '#ffffff',
      }}
    >
      {streak > 0 && (
        <TextWidget
          text={`🔥 ${streak}`}
          style={{fontSize: 28, fontWeight: 'bold', color: '#141a1e', marginRight: 12}}
        />
      )}
      <FlexWidget style={{flex: 1}}>
        <TextWidget text={text} maxLines={2} style={{fontSize: 15, color: '#3d474d'}} />
      </FlexWidget>
    </FlexWidget>
  );
}
