import type {NativeStackScreenProps} from '@react-navigation/native-stack';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getInAppUrls} from '@/config/remote/selectors';
import {ImageAssets} from '@/images/imageAssets';
import type {SettingRoutes} from '@/navigation/routeParams';
import {
  CHINA_WEBSITE_URL,
  VANTU_BLOG_URL,
  VANTU_FACEBOOK_URL,
  VANTU_INSTAGRAM_URL,
  VANTU_REDDIT_URL,
  VANTU_TWITTER_URL,
  VANTU_WEBSITE_URL,
} from '@/platform/addresses';
import {openUrl} from '@/platform/system/links';
import {useAppSelector} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import type {LabelKey} from '@/ui/texts/labels';
import {useText} from '@/ui/texts/useLabels';
import {SettingsPageFrame} from './SettingsPageFrame';
import {SettingsRows} from './SettingsRows';

/** The makers of the app on the web. An address from the remote configuration wins. */
export function ProfileAboutUs({
  navigation,
}: Pick<NativeStackScreenProps<SettingRoutes, 'about-us'>, 'navigation'>) {
  const text = useText();
  const urls = useAppSelector(getInAppUrls);
  const isAppInChina = !!useAppSelector(getIsAppInChina);
  const places = [
    {
      name: 'Website',
      image: ImageAssets.ABOUT_US_WEB,
      url: isAppInChina ? CHINA_WEBSITE_URL : urls.websiteURL || VANTU_WEBSITE_URL,
    },
    {
      name: 'Facebook',
      image: ImageAssets.ABOUT_US_FACEBOOK,
      url: urls.facebookURL || VANTU_FACEBOOK_URL,
    },
    {
      name: 'Instagram',
      image: ImageAssets.ABOUT_US_INSTAGRAM,
      url: urls.instagramURL || VANTU_INSTAGRAM_URL,
    },
    {
      name: 'X',
      label: 'twitter',
      image: ImageAssets.ABOUT_US_X,
      url: urls.twitterURL || VANTU_TWITTER_URL,
    },
    {name: 'Reddit', image: ImageAssets.ABOUT_US_REDDIT, url: urls.redditURL || VANTU_REDDIT_URL},
    {name: 'Blog', image: ImageAssets.ABOUT_US_BLOG, url: urls.blogURL || VANTU_BLOG_URL},
  ];
  return (
    <SettingsPageFrame
      title={text('setting_txt_aboutUs')}
      onBack={navigation.goBack}
      testID="ProfileAboutUs.NavigationBar"
    >
      <SettingsRows
        rows={places.map(({name, label = name.toLowerCase(), image, url}, index) => ({
          testID: `ProfileAboutUs.${name}`,
          isHidden: isAppInChina && index > 0,
          label: text(`setting_txt_${label}` as LabelKey),
          image,
          showTrailing: false,
          onPress: () => void openUrl(url).catch(BugTracker.notify),
        }))}
      />
    </SettingsPageFrame>
  );
}
