import type { ComponentType } from 'react';
import type { MainTab } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { lazyPage } from '../../../core/navigation/lazyPage';
import { createPageStack } from '../../../core/navigation/createPageStack';
import { HomeFeedPage } from '../../feeds/ui/HomeFeedPage';

const loadChatTab = () => import('../../chat/ui/chat_tab/ChatTabPage');
const loadDiscoverTab = () => import('../../discover/ui/DiscoverExplorePage');
const loadInbox = () => import('../../notifications/ui/NotificationsPage');

/** Loads the code of the tabs before their first tap. If this fails, the tap tries again, and shows any error. */
export function preloadTabs() {
  for (const load of [loadChatTab, loadDiscoverTab, loadInbox]) load().catch(() => {});
}

/** The first page of each tab, in the order of the bar. */
export const mainTabs: Record<MainTab, ComponentType> = {
  feed: createPageStack(HomeFeedPage, { isTab: true }),
  discover: createPageStack(lazyPage(loadDiscoverTab), { isTab: true }),
  chat: createPageStack(lazyPage(loadChatTab), { isTab: true }),
  notifications: createPageStack(lazyPage(loadInbox), { isTab: true }),
};
