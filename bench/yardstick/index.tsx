import { registerRootComponent } from 'expo';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from './OverlayHost';

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const navigation = createNavigationContainerRef();

/** The minimum for an app like Ombrel: a page stack, tabs, gestures, an overlay layer, and a single empty page. */
function Yardstick() {
  return (
    <GestureHandlerRootView style={styles.root}>
      <SafeAreaProvider>
        <NavigationContainer ref={navigation}>
          <Root.Navigator>
            <Root.Screen name="Main" component={Main} options={{ headerShown: false }} />
          </Root.Navigator>
        </NavigationContainer>
        <OverlayHost />
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const Main = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name="Home" component={EmptyPage} />
  </Tabs.Navigator>
);

const EmptyPage = () => <View testID="empty-page" />;

const styles = StyleSheet.create({ root: { flex: 1 } });

registerRootComponent(Yardstick);
