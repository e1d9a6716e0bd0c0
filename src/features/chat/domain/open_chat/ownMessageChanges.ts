import { ChangeSignal } from '../../../../core/state/ChangeSignal';

/** Changes when the user has sent or deleted a message on this device. */
export const ownMessageChanges = new ChangeSignal();
