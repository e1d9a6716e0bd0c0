import { openPage } from '../../../core/navigation/navigation';

/** Opens the signed-in user's profile. */
export const openPrivateProfile = () => openPage('PrivateProfile');
