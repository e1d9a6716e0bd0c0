import { openPage } from '../../../core/navigation/navigation';

/** Opens the page for starting a chat with one or more users. */
export const openNewMessage = () => openPage('NewMessage');
