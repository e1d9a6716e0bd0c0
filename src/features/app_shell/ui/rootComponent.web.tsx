import { useEffect } from 'react';
import { lazyPage } from '../../../core/navigation/lazyPage';
import { setAppLocale, useStrings } from '../../../localization/strings';
import { RootApp } from './RootApp';

const ComponentsPage = lazyPage(() => import('ombrel_ui_components/gallery/ComponentsPage'));

/** The design system shows its parts at an address of its own, without a session or a request. */
export const rootComponent = /^\/components(\/|$)/.test(location.pathname) ? ComponentsRoot : RootApp;

function ComponentsRoot() {
  useEffect(() => setAppLocale(), []);
  return <ComponentsPage texts={useStrings()} />;
}
