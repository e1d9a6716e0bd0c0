import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType, ReactNode } from 'react';
import { lazyPage } from './lazyPage';
import { PageKeyContext } from './navigation';
import { overlaysFirst } from './overlaysFirst';
import { PageFrame } from './PageFrame';
import { registeredPages } from './pages';

const Stack = createNativeStackNavigator();

/** A stack that begins with `First` and takes every page that is opened from there: the whole app, and each tab in it. */
export function pageStack(First: ComponentType) {
  const FramedFirst = () => (
    <PageFrame>
      <First />
    </PageFrame>
  );
  return function PageStack() {
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={overlaysFirst}>
        <Stack.Screen name="First" component={FramedFirst} />
        {pageScreens()}
      </Stack.Navigator>
    );
  };
}

let screens: ReactNode[] | undefined;

/** Made once for all stacks: a new component would begin its page anew. */
function pageScreens(): ReactNode[] {
  screens ??= [...registeredPages()].map(([name, { load, animation, fillsScreen }]) => {
    const Page = lazyPage(load);
    const FramedPage = ({ route }: { route: { key: string; params?: object } }) => (
      <PageKeyContext value={route.key}>
        <PageFrame>
          <Page {...route.params} />
        </PageFrame>
      </PageKeyContext>
    );
    return (
      <Stack.Screen
        key={name}
        name={name}
        component={FramedPage}
        options={({ route }) => ({ animation, navigationBarHidden: fillsScreen?.(route.params ?? {}) })}
      />
    );
  });
  return screens;
}
