import { openPage } from '../../../core/navigation/navigation';

/** Begins a chat with one or several people. */
export const openNewMessage = () => openPage('NewMessage');
