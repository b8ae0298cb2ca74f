import {localCloudUrl} from './localCloud';
import {settings} from './settings';

const site = settings.websiteUrl ?? localCloudUrl('site');

export const VANTU_WEBSITE_URL = site;
export const VANTU_TERM_OF_USE_URL = `${site}/terms`;
export const VANTU_PRIVACY_POLICY_URL = `${site}/privacy`;
export const VANTU_BLOG_URL = `${site}/blog`;
export const VANTU_CONTACT_US_FORM_URL = `${site}/support`;
// The site leads on to wherever the maker's pages stand at the time.
export const VANTU_FACEBOOK_URL = `${site}/facebook`;
export const VANTU_INSTAGRAM_URL = `${site}/instagram`;
export const VANTU_TWITTER_URL = `${site}/twitter`;
export const VANTU_REDDIT_URL = `${site}/reddit`;
