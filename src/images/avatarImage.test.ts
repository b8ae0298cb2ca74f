import {getAvatarImage} from './avatarImage';
import {namedImages} from './namedImages';

test.each([
  ['https://example.org/me.png', {uri: 'https://example.org/me.png'}],
  ['AVATAR_ONE_NEW', namedImages.AVATAR_ONE_NEW],
  ['AVATAR_DIWALI_CHALLENGE', namedImages.AVATAR_DIWALI_CHALLENGE],
  ['http://localhost:9200/me.png', {uri: 'http://localhost:9200/me.png'}],
  ['NEW_ICON_CLOSE', namedImages.IMAGE_CIRCLE_VANTU],
  [undefined, namedImages.IMAGE_CIRCLE_VANTU],
])('the photo %j has its picture', (photo, picture) => {
  expect(getAvatarImage(photo)).toEqual(picture);
});
