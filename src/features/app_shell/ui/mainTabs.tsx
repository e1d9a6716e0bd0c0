import type { ComponentType } from 'react';
import type { MainTab } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { pageStack } from '../../../core/navigation/pageStack';
import { HomeFeedPage } from '../../feeds/ui/HomeFeedPage';
import { TabPlaceholder } from './TabPlaceholder';

/** The first page of each tab, in the order of the bar. */
export const mainTabs: Record<MainTab, ComponentType> = {
  feed: pageStack(HomeFeedPage),
  discover: pageStack(() => <TabPlaceholder tab="discover" />),
  chat: pageStack(() => <TabPlaceholder tab="chat" />),
  notifications: pageStack(() => <TabPlaceholder tab="notifications" />),
};
