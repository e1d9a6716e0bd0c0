import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { lazyPage } from './lazyPage';
import { PageKeyContext } from './navigation';
import { overlaysFirst } from './overlaysFirst';
import { PageFrame } from './PageFrame';
import { registeredPages } from './pages';

const Stack = createNativeStackNavigator();

/** A stack that begins with `First`: the whole app's takes every page, a tab's those that stay in it. */
export function pageStack(First: ComponentType, { isTab = false } = {}) {
  const FramedFirst = () => (
    <PageFrame>
      <First />
    </PageFrame>
  );
  return function PageStack() {
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={overlaysFirst}>
        <Stack.Screen name="First" component={FramedFirst} />
        {isTab ? pageScreens().tab : pageScreens().all}
      </Stack.Navigator>
    );
  };
}

let screens: { all: ReactNode[]; tab: ReactNode[] } | undefined;

/** Made once for all stacks: a new component would begin its page anew. */
function pageScreens() {
  if (screens) return screens;
  screens = { all: [], tab: [] };
  for (const [name, { load, animation, fillsScreen, staysInTab }] of registeredPages()) {
    const Page = lazyPage(load, <OmbrelAppBar />);
    const FramedPage = ({ route }: { route: { key: string; params?: object } }) => (
      <PageKeyContext value={route.key}>
        <PageFrame>
          <Page {...route.params} />
        </PageFrame>
      </PageKeyContext>
    );
    const screen = (
      <Stack.Screen
        key={name}
        name={name}
        component={FramedPage}
        options={({ route }) => ({ animation, navigationBarHidden: fillsScreen?.(route.params ?? {}) })}
      />
    );
    screens.all.push(screen);
    if (staysInTab) screens.tab.push(screen);
  }
  return screens;
}
