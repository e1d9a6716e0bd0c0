import { openPage } from '../../../core/navigation/navigation';

/** Ends with true when something was saved. */
export const openEditProfile = () => openPage('EditProfile');
