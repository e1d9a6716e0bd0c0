import { ObservableStore } from '../core/state/ObservableStore';
import { useStore } from '../core/state/useStore';
import { textTable, type Strings } from './textTable';

const current = new ObservableStore<Strings>(textTable('en'));

/** The texts in the language in force, for presenters and failures: ask anew for each text. */
export const strings = () => current.value;

/** The same for views, which draw again when the language changes. */
export const useStrings = () => useStore(current);
