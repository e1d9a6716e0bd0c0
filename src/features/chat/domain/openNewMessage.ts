import { openPage } from '../../../core/navigation/navigation';

/** For starting a chat with one or more people. */
export const openNewMessage = () => openPage('NewMessage');
