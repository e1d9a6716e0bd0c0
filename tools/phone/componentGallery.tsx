// Runs the component gallery on the simulated phone. In browsers it is at /components.
import { registerRootComponent } from 'expo';
import { useEffect } from 'react';
import ComponentsPage from 'ombrel_ui_components/gallery/ComponentsPage';
import { GestureRoot } from '../../src/features/app_shell/ui/GestureRoot';
import { setAppLocale, useStrings } from '../../src/localization/strings';

Object.assign(globalThis, {
  location: { pathname: '/components', search: '', origin: 'https://gallery.example' },
  history: { replaceState() {} },
});

function ComponentGallery() {
  useEffect(() => setAppLocale(), []);
  return (
    <GestureRoot style={{ flex: 1 }}>
      <ComponentsPage texts={useStrings()} />
    </GestureRoot>
  );
}
registerRootComponent(ComponentGallery);
