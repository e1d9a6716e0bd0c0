import { useEffect } from 'react';
import { OmbrelUiProvider } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { lazyPage } from '../../../core/navigation/lazyPage';
import { setAppLocale, useStrings } from '../../../localization/strings';
import { RootApp } from './RootApp';

const ComponentsPage = lazyPage(() => import('ombrel_ui_components/gallery/ComponentsPage'));

/** The design system shows its parts at an address of its own, without a session or a request. */
export const rootComponent = /^\/components(\/|$)/.test(location.pathname) ? ComponentsRoot : RootApp;

function ComponentsRoot() {
  useEffect(() => setAppLocale(), []);
  const texts = useStrings();
  // The page brings a provider with the texts that it shows. This one is for the time until its code has come.
  return (
    <OmbrelUiProvider texts={texts}>
      <ComponentsPage texts={texts} />
    </OmbrelUiProvider>
  );
}
