import {inspect} from './inspect.web';
import {remember, remembered} from './standIns.web';
import type {Widget} from './types';

export type {Widget};

/** A browser has no home screen; `vantuDevice.widget` shows what the widget would be drawn from. */
export const VantuWidget: Widget | null = {
  setItem(key, text) {
    remember('widgetItems', {...items(), [key]: text});
  },
  reload() {},
  hasWidget: async () => remembered('hasWidget', false),
};

function items(): Record<string, string> {
  return remembered('widgetItems', {});
}

inspect({
  get widget() {
    return items();
  },
  placeWidget(isPlaced = true) {
    remember('hasWidget', isPlaced);
  },
});
