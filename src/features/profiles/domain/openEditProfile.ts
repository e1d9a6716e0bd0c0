import { openPage } from '../../../core/navigation/navigation';

/** Returns true if changes were saved. */
export const openEditProfile = () => openPage('EditProfile');
