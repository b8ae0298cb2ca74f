import {getAvatarImage} from './avatarImage';
import {ImageAssets} from './imageAssets';

test.each([
  ['https://example.org/me.png', {uri: 'https://example.org/me.png'}],
  ['AVATAR_ONE_NEW', ImageAssets.AVATAR_ONE_NEW],
  ['AVATAR_DIWALI_CHALLENGE', ImageAssets.AVATAR_DIWALI_CHALLENGE],
  ['http://localhost:9200/me.png', {uri: 'http://localhost:9200/me.png'}],
  ['NEW_ICON_CLOSE', ImageAssets.IMAGE_CIRCLE_VANTU],
  [undefined, ImageAssets.IMAGE_CIRCLE_VANTU],
])('the photo %j has its picture', (photo, picture) => {
  expect(getAvatarImage(photo)).toEqual(picture);
});
