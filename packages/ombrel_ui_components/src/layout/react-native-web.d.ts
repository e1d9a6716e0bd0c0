declare module 'react-native-web' {
  import type { ReactElement } from 'react';
  /** Makes an element of the page, and classes of the styles. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}
