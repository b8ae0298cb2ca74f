// Made by `npm run pictures`.
import {handle} from './handle';

export const tutorImages: Readonly<Record<string, number>> = {
  '1': handle(require('./tutor/aitutor01.png')),
  '2': handle(require('./tutor/aitutor02.png')),
  '3': handle(require('./tutor/aitutor03.png')),
  '4': handle(require('./tutor/aitutor04.png')),
  '5': handle(require('./tutor/aitutor05.png')),
  '6': handle(require('./tutor/aitutor06.png')),
  '7': handle(require('./tutor/aitutor07.png')),
  '8': handle(require('./tutor/aitutor08.png')),
  '9': handle(require('./tutor/aitutor09.png')),
  '10': handle(require('./tutor/aitutor10.png')),
  '11': handle(require('./tutor/aitutor11.png')),
  '12': handle(require('./tutor/aitutor12.png')),
  '13': handle(require('./tutor/aitutor13.png')),
  '14': handle(require('./tutor/aitutor14.png')),
  '15': handle(require('./tutor/aitutor15.png')),
  '16': handle(require('./tutor/aitutor16.png')),
  '17': handle(require('./tutor/aitutor17.png')),
  '18': handle(require('./tutor/aitutor18.png')),
  '19': handle(require('./tutor/aitutor19.png')),
};
