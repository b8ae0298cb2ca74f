import {getAvatarImage} from './avatarImage';
import {ImageAssets} from './imageAssets';

test.each([
  ['https://example.org/me.png', {uri: 'https://example.org/me.png'}],
  ['AVATAR_ONE_NEW', ImageAssets.AVATAR_ONE_NEW],
  ['AVATAR_DIWALI_CHALLENGE', ImageAssets.AVATAR_DIWALI_CHALLENGE],
  ['http://example.org/me.png', ImageAssets.IMAGE_CIRCLE_VANTU],
  ['http://localhost/me.png', {uri: 'http://localhost/me.png'}], // of the local cloud
  ['NEW_ICON_CLOSE', ImageAssets.IMAGE_CIRCLE_VANTU],
  [undefined, ImageAssets.IMAGE_CIRCLE_VANTU],
])('the photo %j has its picture', (photo, picture) => {
  expect(getAvatarImage(photo)).toEqual(picture);
});
