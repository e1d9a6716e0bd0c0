import { openPage } from '../../../core/navigation/navigation';

export const openSettings = () => openPage('Settings');
