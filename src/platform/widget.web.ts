import {describeWidget} from './home-widget/describeWidget';
import {inspect} from './inspect.web';
import {createKeyValue} from './keyValue';
import {openUrl} from './links';
import {remember, remembered} from './standIns.web';
import type {Widget} from './types';

export type {Widget};

const items = createKeyValue('widget');

/** A browser has no home screen; `vantuDevice.widget` tells what the widget would say. */
export const VantuWidget: Widget | null = {
  setItem: items.set,
  reload() {},
  hasWidget: async () => remembered('hasWidget', false),
};

function face() {
  const known = Object.fromEntries(items.keys().map(key => [key, items.getString(key)]));
  return {...describeWidget(known, new Date()), items: known};
}

inspect({
  get widget() {
    return face();
  },
  placeWidget(isPlaced = true) {
    remember('hasWidget', isPlaced);
  },
  tapWidget() {
    void openUrl(face().link);
  },
});
