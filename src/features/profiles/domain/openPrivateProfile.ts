import { openPage } from '../../../core/navigation/navigation';

/** One's own profile. */
export const openPrivateProfile = () => openPage('PrivateProfile');
