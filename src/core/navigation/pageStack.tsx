import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { pageScreens } from './pageScreens';

const Stack = createNativeStackNavigator();

/** A stack of its own inside a tab: it begins with `First` and takes every page that is opened from there. */
export const pageStack = (First: ComponentType) =>
  function PageStack() {
    return (
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="First" component={First} />
        {pageScreens().map(({ name, component, options }) => (
          <Stack.Screen key={name} name={name} component={component} options={options} />
        ))}
      </Stack.Navigator>
    );
  };
