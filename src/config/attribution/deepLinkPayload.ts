/**
 * A deep link as the router reads it: a flat map, filled by attribution links, taps on notifications
 * and home-screen widgets. "screen_param_" and "sub_screen_param_" entries are route parameters.
 */
export interface DeepLinkPayload {
  /** The route to open; without it the Learn tab is shown. */
  screen?: string;
  /** A nested route of the screen, or a named action on it. */
  sub_screen?: string;
  /** Only "active" navigates; anything else shows the Learn tab. */
  status?: string;
  campaign?: string;
  media_source?: string;
  link?: string;
  /** "widget" marks a link of a home-screen widget. */
  host?: string;
  [key: string]: unknown;
}
