import { openPage } from '../../../core/navigation/navigation';

/** The own accounts at other services. */
export const openConnectedAccounts = () => openPage('ConnectedAccounts');
