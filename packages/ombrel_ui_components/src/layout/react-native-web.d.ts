declare module 'react-native-web' {
  import type { ReactElement } from 'react';
  /** Creates a DOM element, with CSS classes for its styles. */
  export function unstable_createElement(type: string, props: object): ReactElement<{ dir?: 'auto' }>;
}
declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  import type { Context } from 'react';
  /** True inside of a `Text`. */
  const TextAncestorContext: Context<boolean>;
  export default TextAncestorContext;
}
