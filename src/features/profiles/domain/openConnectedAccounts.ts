import { openPage } from '../../../core/navigation/navigation';

/** Opens the user's accounts at other services. */
export const openConnectedAccounts = () => openPage('ConnectedAccounts');
