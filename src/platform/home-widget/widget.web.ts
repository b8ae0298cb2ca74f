import {inspect} from '../browser/inspect.web';
import {remember, remembered} from '../browser/standIns.web';
import {createKeyValue} from '../storage/keyValue';
import {openUrl} from '../system/links';
import type {Widget} from '../types';
import {describeWidget} from './describeWidget';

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
