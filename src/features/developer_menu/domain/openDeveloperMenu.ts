import { openPage } from '../../../core/navigation/navigation';

/** For a long press on what nobody presses long. A released app has no menu, and so nothing to press. */
export const openDeveloperMenu = process.env.EXPO_PUBLIC_DEVELOPER_MENU
  ? () => void openPage('DeveloperMenu')
  : undefined;
