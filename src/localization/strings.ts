import { ObservableStore } from '../core/state/ObservableStore';
import { useStore } from '../core/state/useStore';
import { en } from './en';

export type Strings = typeof en;

const current = new ObservableStore<Strings>(en);

/** The texts in the language in force, for presenters and failures: ask anew for each text. */
export const strings = () => current.value;

/** The same for views, which draw again when the language changes. */
export const useStrings = () => useStore(current);
