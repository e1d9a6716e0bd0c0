import { openPage } from '../../../core/navigation/navigation';

export const openNotifications = () => openPage('Notifications');
