import {createElement} from 'react';
import {Platform} from 'react-native';
import {
  getWidgetInfo,
  registerWidgetTaskHandler,
  requestWidgetUpdate,
} from 'react-native-android-widget';
import {followTimeZone} from '../device/timeZone';
import {createKeyValue} from '../storage/keyValue';
import type {Widget} from '../types';
import {describeWidget} from './describeWidget';
import {HomeWidget} from './HomeWidget';

export type {Widget};

/** As `app.config.ts` declares it. */
const WIDGET_NAME = 'Streak';

const items = createKeyValue('widget');

function draw() {
  followTimeZone();
  const known = Object.fromEntries(items.keys().map(key => [key, items.getString(key)]));
  return createElement(HomeWidget, describeWidget(known, new Date()));
}

/** The home-screen widget; null where the device has none. */
export const VantuWidget: Widget | null =
  Platform.OS === 'android'
    ? {
        setItem: items.set,
        reload() {
          void requestWidgetUpdate({widgetName: WIDGET_NAME, renderWidget: draw});
        },
        hasWidget: async () => (await getWidgetInfo(WIDGET_NAME)).length > 0,
      }
    : null;

// The system also asks for it by itself: when it is placed or resized, and every half an hour,
// because what it says depends on the time of day.
if (Platform.OS === 'android') {
  registerWidgetTaskHandler(async ({widgetAction, renderWidget}) => {
    if (widgetAction !== 'WIDGET_DELETED') renderWidget(draw());
  });
}
