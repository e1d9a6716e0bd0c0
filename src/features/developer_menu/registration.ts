import { Platform } from 'react-native';
import { DeepLinkHandler } from '../../core/navigation/DeepLinkHandler';
import { openPage } from '../../core/navigation/navigation';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import { locate } from '../../dependency_injection/locator';

declare module '../../core/navigation/pages' {
  interface Pages {
    FeatureFlags: PageOf;
    FeaturesIndex: PageOf;
  }
}

/** Pages for developers, which only their addresses lead to. */
export function registerDeveloperMenu() {
  if (Platform.OS === 'web') {
    registerPages({
      FeatureFlags: { load: () => import('./ui/FeatureFlagsPage'), path: () => '/flags' },
      FeaturesIndex: { load: () => import('./ui/FeaturesIndexPage'), path: () => '/features' },
    });
    locate(DeepLinkHandler).addTargets({
      flags: () => openPage('FeatureFlags', undefined, { root: true }),
      features: () => openPage('FeaturesIndex', undefined, { root: true }),
    });
  }
}
