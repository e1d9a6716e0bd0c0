import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { overlaysFirst } from './overlaysFirst';
import { PageFrame } from './PageFrame';
import { pageScreens } from './pageScreens';

const Stack = createNativeStackNavigator();

/** A stack of its own inside a tab: it begins with `First` and takes every page that is opened from there. */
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
        {pageScreens().map(({ name, component, options }) => (
          <Stack.Screen key={name} name={name} component={component} options={options} />
        ))}
      </Stack.Navigator>
    );
  };
}
