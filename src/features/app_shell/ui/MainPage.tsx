import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MainTab } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { inert } from 'ombrel_ui_components/src/focus/inert';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { usePresenter } from '../../../core/state/usePresenter';
import { locate } from '../../../dependency_injection/locator';
import { HomeFeed } from '../../feeds/domain/HomeFeed';
import { MainPagePresenter } from './MainPagePresenter';
import { mainTabs, preloadTabs } from './mainTabs';
import { MainBar } from './shared/MainBar';
import { SideMenuLayout } from './SideMenuLayout';

const Tabs = createBottomTabNavigator<Record<MainTab, undefined>>();

/** Called when this page's code has loaded, so that the first posts already load while the page renders. */
MainPage.preloadFeed = () => void locate(HomeFeed).loadMore();

/** The main page of a signed-in user. Each tab keeps its open pages. */
export default function MainPage() {
  usePresenter(MainPagePresenter);
  useEffect(() => {
    const preloadTimer = setTimeout(preloadTabs, 2000);
    return () => clearTimeout(preloadTimer);
  }, []);

  const renderTabBar = ({ state, navigation }: BottomTabBarProps) => {
    const selected = state.routes[state.index]?.name as MainTab;
    const open = (tab: MainTab) => {
      const route = state.routes.find(({ name }) => name === tab);
      // This event also closes the pages of a tab that is tapped again.
      const { defaultPrevented } = navigation.emit({
        type: 'tabPress',
        target: route?.key,
        canPreventDefault: true,
      });
      if (tab !== selected && !defaultPrevented) navigation.dispatch(CommonActions.navigate(tab));
    };
    return <MainBar selected={selected} onOpen={open} />;
  };

  return (
    <SideMenuLayout>
      <Tabs.Navigator
        screenOptions={{ headerShown: false }}
        screenLayout={({ children }) => <TabLayout>{children}</TabLayout>}
        tabBar={renderTabBar}
      >
        {Object.entries(mainTabs).map(([name, component]) => (
          <Tabs.Screen key={name} name={name as MainTab} component={component} />
        ))}
      </Tabs.Navigator>
    </SideMenuLayout>
  );
}

/** Keeps the keyboard focus out of the tabs behind the front one, which browsers only cover. */
function TabLayout({ children }: { children: ReactNode }) {
  const isInFront = useIsPageFocused();
  return (
    <View {...inert(!isInFront)} style={styles.tab}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
