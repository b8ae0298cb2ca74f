// Made by `npm run pictures`.
import {handle} from './handle';

export const dialogueCoverImages: Readonly<Record<string, number>> = {
  '1': handle(require('./units/chat01.png')),
  '2': handle(require('./units/chat02.png')),
  '3': handle(require('./units/chat03.png')),
  '4': handle(require('./units/chat04.png')),
  '5': handle(require('./units/chat05.png')),
  '6': handle(require('./units/chat06.png')),
  '7': handle(require('./units/chat07.png')),
  '8': handle(require('./units/chat08.png')),
  '9': handle(require('./units/chat09.png')),
  '10': handle(require('./units/chat10.png')),
  '11': handle(require('./units/chat11.png')),
  '12': handle(require('./units/chat12.png')),
  '13': handle(require('./units/chat13.png')),
  '14': handle(require('./units/chat14.png')),
  '15': handle(require('./units/chat15.png')),
  '16': handle(require('./units/chat16.png')),
  '17': handle(require('./units/chat17.png')),
  '18': handle(require('./units/chat18.png')),
  '19': handle(require('./units/chat19.png')),
  '20': handle(require('./units/chat20.png')),
};
