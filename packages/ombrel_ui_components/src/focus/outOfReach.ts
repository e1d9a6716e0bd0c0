import { Platform } from 'react-native';

/** As the `ref` of a view that only shows something: a browser leads neither keyboard nor mouse into it. */
export function outOfReach(view: unknown) {
  if (Platform.OS === 'web' && view) (view as HTMLElement).inert = true;
}
