import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { lazyPage } from './lazyPage';
import { PageKeyContext } from './navigation';
import { closeOverlaysFirst } from './closeOverlaysFirst';
import { PageErrorBoundary } from './PageErrorBoundary';
import { registeredPages } from './pages';

const Stack = createNativeStackNavigator();

/** Creates a page stack that starts with `First`. A tab's stack contains only pages with `staysInTab`. */
export function createPageStack(First: ComponentType, { isTab = false } = {}) {
  const FramedFirst = () => (
    <PageErrorBoundary>
      <First />
    </PageErrorBoundary>
  );
  return function PageStack() {
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={closeOverlaysFirst}>
        <Stack.Screen name="First" component={FramedFirst} />
        {isTab ? getPageScreens().tab : getPageScreens().all}
      </Stack.Navigator>
    );
  };
}

let screens: { all: ReactNode[]; tab: ReactNode[] } | undefined;

/** Created once for all stacks: a new component would remount its page. */
function getPageScreens() {
  if (screens) return screens;
  screens = { all: [], tab: [] };
  for (const [name, { load, animation, fillsScreen, staysInTab }] of registeredPages()) {
    const Page = lazyPage(load, <OmbrelAppBar />);
    const FramedPage = ({ route }: { route: { key: string; params?: object } }) => (
      <PageKeyContext value={route.key}>
        <PageErrorBoundary>
          <Page {...route.params} />
        </PageErrorBoundary>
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
