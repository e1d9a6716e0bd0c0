import { OmbrelNavigationBar } from 'ombrel_ui_components/src/bars/OmbrelNavigationBar';
import {
  isMainTab,
  navItems,
  type MainTab,
  type OmbrelNavItem,
} from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { BottomBar } from '../../../../core/overlays/BottomBar';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { UnreadChatsStore } from '../../../chat/domain/unread/UnreadChatsStore';
import { UnreadNotificationsStore } from '../../../notifications/domain/UnreadNotificationsStore';
import { selectMainTab } from '../../domain/selectMainTab';

interface Props {
  selected: MainTab;
  /** Also called for the selected tab. */
  onOpen: (tab: MainTab) => void;
}

/** The bar of the main page, with unread counts on its tabs. */
export function MainBar({ selected, onOpen }: Props) {
  const select = (item: OmbrelNavItem) => {
    selectMainTab(item);
    if (isMainTab(item)) onOpen(item);
  };
  return (
    <BottomBar>
      <OmbrelNavigationBar
        items={navItems}
        selectedItem={selected}
        onItemTap={select}
        onItemSwipe={select}
        unreadChatsCount={useStore(locate(UnreadChatsStore)).length}
        unreadNotificationsCount={useStore(locate(UnreadNotificationsStore))}
      />
    </BottomBar>
  );
}
