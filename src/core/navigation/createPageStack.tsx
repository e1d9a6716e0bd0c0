import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState, type ComponentType, type ReactNode } from 'react';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { lazyPage } from './lazyPage';
import { PageKeyContext } from './navigation';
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
      <Stack.Navigator screenOptions={{ headerShown: false }}>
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
          <RenderedOnFirstFocus isMainPage={name === 'Main'}>
            <Page {...route.params} />
          </RenderedOnFirstFocus>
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

/**
 * After a reload, the pages below the front one load only when the user goes back to them. The main page always loads,
 * because it starts background tasks.
 */
function RenderedOnFirstFocus({ isMainPage, children }: { isMainPage: boolean; children: ReactNode }) {
  const isInFront = useIsPageFocused();
  const [wasInFront, setWasInFront] = useState(isMainPage || isInFront);
  if (isInFront && !wasInFront) setWasInFront(true);
  return wasInFront && children;
}
