import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MainTab } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { inert } from 'ombrel_ui_components/src/focus/inert';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';
import { usePresenter } from '../../../core/state/usePresenter';
import { locate } from '../../../dependency_injection/locator';
import { HomeFeed } from '../../feeds/domain/HomeFeed';
import { MainPagePresenter } from './MainPagePresenter';
import { mainTabs, prepareTabs } from './mainTabs';
import { MainBar } from './shared/MainBar';
import { SideMenuLayout } from './SideMenuLayout';

const Tabs = createBottomTabNavigator<Record<MainTab, undefined>>();

/** To be called with the code, before the page is drawn: the first posts come meanwhile. */
MainPage.askAhead = () => void locate(HomeFeed).loadMore();

/** The page a signed-in person lives in: its tabs keep what was opened in them. */
export default function MainPage() {
  usePresenter(MainPagePresenter);
  useEffect(() => {
    const firstTabIsDrawn = setTimeout(prepareTabs, 2000);
    return () => clearTimeout(firstTabIsDrawn);
  }, []);

  const drawBar = ({ state, navigation }: BottomTabBarProps) => {
    const selected = state.routes[state.index]?.name as MainTab;
    const open = (tab: MainTab) => {
      const route = state.routes.find(({ name }) => name === tab);
      // The pages of a tab close when it is tapped again.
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
        screenLayout={({ children }) => <TabInItsPlace>{children}</TabInItsPlace>}
        tabBar={drawBar}
      >
        {Object.entries(mainTabs).map(([name, component]) => (
          <Tabs.Screen key={name} name={name as MainTab} component={component} />
        ))}
      </Tabs.Navigator>
    </SideMenuLayout>
  );
}

/** Browsers lay the tab in front over the others, and their keyboard would run through all of them. */
function TabInItsPlace({ children }: { children: ReactNode }) {
  const isInFront = useIsInFront();
  return (
    <View {...inert(!isInFront)} style={styles.tab}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
