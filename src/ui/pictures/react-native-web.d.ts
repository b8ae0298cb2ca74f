// The package has no types of its own.
declare module 'react-native-web' {
  import type {ReactElement} from 'react';

  /** An element of the page that takes the app's styles. */
  export function unstable_createElement(tag: string, props: object): ReactElement;
}
