import { ObservableStore } from '../../../../core/state/ObservableStore';

/** Increases with each message that was sent from this device and is now stored. */
export const sentMessageCount = new ObservableStore(0);
