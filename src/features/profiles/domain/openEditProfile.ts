import { openPage } from '../../../core/navigation/navigation';

/** Opens the form to edit the profile. Returns true if changes were saved. */
export const openEditProfile = () => openPage('EditProfile');
