import { ObservableStore } from '../state/ObservableStore';

/**
 * Whether what somebody chooses is still to come: a large photo, or one from a cloud, comes long after its picker has closed.
 * A form that is saved by then would be saved without it.
 */
export const isPicking = new ObservableStore(false);
