import {localCloudUrl} from './localCloud';
import {settings} from './settings';

/** Serves course content where the other services can't be reached. */
const CHINA_SERVER = settings.chinaServerUrl ?? localCloudUrl('china');

export const CHINA_SERVER_FETCH_CONTENT_URL = `${CHINA_SERVER}/fetchContent`;
export const CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL = `${CHINA_SERVER}/fetchContentByPath`;
export const CHINA_SERVER_ZIP_DOWNLOAD_URL = `${CHINA_SERVER}/downloadZipFile`;
/** Says in which country the device is. */
export const CHINA_SERVER_IP_INFO_URL = `${CHINA_SERVER}/ipInfo`;

export const VANTU_WEBSITE_URL = settings.websiteUrl ?? localCloudUrl('site');
export const VANTU_TERM_OF_USE_URL = `${VANTU_WEBSITE_URL}/terms-of-use`;
export const VANTU_PRIVACY_POLICY_URL = `${VANTU_WEBSITE_URL}/privacy-policy`;
/** The same pages in Chinese. */
export const CHINA_TERM_OF_USE_URL = `${VANTU_WEBSITE_URL}/zh/terms-of-use`;
export const CHINA_PRIVACY_POLICY_URL = `${VANTU_WEBSITE_URL}/zh/privacy-policy`;
export const VANTU_BLOG_URL = `${VANTU_WEBSITE_URL}/blog`;
export const VANTU_CONTACT_US_FORM_URL = `${VANTU_WEBSITE_URL}/contact`;
/** The website for China, and its contact page. */
export const CHINA_WEBSITE_URL = `${VANTU_WEBSITE_URL}/zh`;
export const CHINA_CONTACT_US_URL = `${CHINA_WEBSITE_URL}/contact`;
export const VANTU_FACEBOOK_URL = `${VANTU_WEBSITE_URL}/facebook`;
export const VANTU_INSTAGRAM_URL = `${VANTU_WEBSITE_URL}/instagram`;
export const VANTU_TWITTER_URL = `${VANTU_WEBSITE_URL}/twitter`;
export const VANTU_REDDIT_URL = `${VANTU_WEBSITE_URL}/reddit`;
export const SUPPORT_EMAIL_ADDRESS = settings.supportEmail ?? 'support@vantu.example';
/** Leads to the app for all languages in the device's store. */
export const VANTU_NEW_APP_URL = `${VANTU_WEBSITE_URL}/app`;
/** The app's pages in the App Store. */
export const IOS_APP_UNIVERSAL_STORE_URL = `${VANTU_WEBSITE_URL}/app-store`;
export const IOS_APP_THAI_STORE_URL = `${VANTU_WEBSITE_URL}/app-store-thai`;
/** Leads to the live lessons in the device's store. */
export const ORLUNE_ONELINK_URL = `${VANTU_WEBSITE_URL}/orlune`;
