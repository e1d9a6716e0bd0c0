import { lazy, Suspense, useEffect } from 'react';
import { splash } from '../../../core/device/splash';
import { en } from '../../../localization/en';
import { RootApp } from './RootApp';

const ComponentsPage = lazy(() => import('ombrel_ui_components/gallery/ComponentsPage'));

/** The design system shows its parts at an address of its own, without a session or a request. */
export const rootComponent = /^\/components(\/|$)/.test(location.pathname) ? ComponentsRoot : RootApp;

function ComponentsRoot() {
  useEffect(() => splash.hide(), []);
  return (
    <Suspense>
      <ComponentsPage texts={en} />
    </Suspense>
  );
}
