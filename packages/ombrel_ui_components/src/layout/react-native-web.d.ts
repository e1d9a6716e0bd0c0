declare module 'react-native-web' {
  import type { ReactElement } from 'react';
  /** Makes an element of the page, and classes of the styles. */
  export function unstable_createElement(type: string, props: object): ReactElement<{ dir?: 'auto' }>;
}
declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  import type { Context } from 'react';
  /** Whether what is drawn stands within a text. */
  const TextAncestorContext: Context<boolean>;
  export default TextAncestorContext;
}
