import {isWidgetDeepLink, parseWidgetUrl} from './widgetLink';

const STREAK = {
  kind: 'deepLink',
  data: {screen: 'learn_screen', status: 'active', sub_screen: 'streak'},
};

test.each([
  ['vantu://widget/streak?state=streak_lost', {action: STREAK, state: 'streak_lost'}],
  ['vantu://widget/streak/', {action: STREAK}],
  ['vantu://widget/streak/?state=no_data', {action: STREAK, state: 'no_data'}],
  ['vantu://widget/streak?state=on_fire', {action: STREAK}],
  ['x-1+a.b://widget/home', {action: {kind: 'none'}}],
  ['vantu://widget/sign-in', {action: {kind: 'signIn'}}],
  [
    'vantu://widget/next-lesson',
    {action: {kind: 'deepLink', data: {screen: 'next_lesson', status: 'active'}}},
  ],
  ['vantu://widget/toString', null],
  ['vantu://widget/shop', null],
  ['vantu://widget/streak?state=no_data&x=1', null],
  ['vantu://widget/streak?state=no_data#top', null],
  ['vantu://widget/streak?state=NO_DATA', null],
  ['Vantu://widget/streak', null],
  ['vantu://Widget/streak', null],
  ['vantu://widget/Streak', null],
  ['vantu://widgets/streak', null],
  ['vantu://widget/', null],
  [null, null],
])('%s', (url, link) => {
  expect(parseWidgetUrl(url)).toEqual(link);
});

test('attribution leaves widget links alone', () => {
  expect(isWidgetDeepLink({host: 'widget'})).toBe(true);
  expect(isWidgetDeepLink({link: 'vantu://widget/home'})).toBe(true);
  expect(isWidgetDeepLink({link: 'vantu://open?screen=unit'})).toBe(false);
});
