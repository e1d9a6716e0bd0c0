import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { lazyPage } from './lazyPage';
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
  screens ??= [...registeredPages()].map(([name, { load, animation }]) => {
    const Page = lazyPage(load);
    const FramedPage: PageScreen['component'] = ({ route }) => (
      <PageKeyContext value={route.key}>
        <PageFrame>
          <Page {...route.params} />
        </PageFrame>
      </PageKeyContext>
    );
    return { name, component: FramedPage, options: { animation } };
  });
  return screens;
}
