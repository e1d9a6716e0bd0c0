import { useEffect } from 'react';
import { OmbrelUiProvider } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { lazyPage } from '../../../core/navigation/lazyPage';
import { setAppLocale, useStrings } from '../../../localization/strings';
import { RootApp } from './RootApp';

const ComponentsPage = lazyPage(() => import('ombrel_ui_components/gallery/ComponentsPage'));

/** The path `/components` shows the gallery of the design system, which needs no session and sends no requests. */
export const rootComponent = /^\/components(\/|$)/.test(location.pathname) ? ComponentsRoot : RootApp;

function ComponentsRoot() {
  useEffect(() => setAppLocale(), []);
  const texts = useStrings();
  // The page has its own provider. This one is for the loader that is shown until the page's code has loaded.
  return (
    <OmbrelUiProvider texts={texts}>
      <ComponentsPage texts={texts} />
    </OmbrelUiProvider>
  );
}
