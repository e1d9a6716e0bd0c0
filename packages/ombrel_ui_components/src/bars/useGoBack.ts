import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';

/** Returns a function that goes back from this page, or undefined on the first page of its navigator. */
export function useGoBack(): (() => void) | undefined {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const { type, routes } = navigation?.getState() ?? { type: 'none', routes: [] };
  const isFirstPage = type !== 'stack' || routes[0]?.key === route?.key;
  return navigation && !isFirstPage ? () => navigation.goBack() : undefined;
}
