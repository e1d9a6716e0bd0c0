import { render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OmbrelUiProvider } from '../src/OmbrelUiProvider';
import { englishUiTexts } from './englishUiTexts';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Renders a component in a test, inside the providers that it has in the app. */
export function renderComponent(part: ReactNode) {
  return render(part, {
    wrapper: ({ children }) => (
      <SafeAreaProvider initialMetrics={metrics}>
        <OmbrelUiProvider texts={englishUiTexts}>{children}</OmbrelUiProvider>
      </SafeAreaProvider>
    ),
  });
}
