import type {DeepLinkPayload} from '@/store/slices/ui';

/** What the app shell does with links; the attribution service only delivers them. */
export interface DeepLinkRouter {
  /** "held": the home screen was not ready, and the link is opened as soon as it is. */
  openDeepLink(payload: DeepLinkPayload): 'opened' | 'failed' | 'held';
  isWidgetDeepLink(payload: DeepLinkPayload): boolean;
}
