import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Suspense, useEffect, type ReactNode } from 'react';
import { splash } from '../device/splash';
import { PageFrame } from './PageFrame';
import { PageKeyContext } from './navigation';
import { registeredPages } from './pages';

interface PageScreen {
  name: string;
  component: (props: { route: { key: string; params?: object } }) => ReactNode;
  options: NativeStackNavigationOptions;
}

let screens: PageScreen[] | undefined;

/** The registered pages as screens of a stack, made once: a new component would mean a new page. */
export function pageScreens(): PageScreen[] {
  screens ??= [...registeredPages()].map(([name, { component: Page, animation }]) => ({
    name,
    component: ({ route }) => (
      <PageKeyContext value={route.key}>
        <PageFrame>
          <Suspense fallback={null}>
            <Page {...route.params} />
            <PageShown />
            <SplashEnd />
          </Suspense>
        </PageFrame>
      </PageKeyContext>
    ),
    options: { animation },
  }));
  return screens;
}

/** The splash stays until the code of the first page has loaded and stands. */
function SplashEnd() {
  useEffect(() => splash.hide(), []);
  return null;
}

/** Is drawn together with the page that it follows, so the splash stays until there is something to see. */
function PageShown() {
  useEffect(() => splash.hide(), []);
  return null;
}
