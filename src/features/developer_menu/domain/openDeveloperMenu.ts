import { openPage } from '../../../core/navigation/navigation';

/** Called on a long press on views where users wouldn't try one. Undefined in release builds, which have no menu. */
export const openDeveloperMenu = process.env.EXPO_PUBLIC_DEVELOPER_MENU
  ? () => void openPage('DeveloperMenu')
  : undefined;
