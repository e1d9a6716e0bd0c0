import { DeepLinkHandler } from '../../core/navigation/DeepLinkHandler';
import { openPage } from '../../core/navigation/navigation';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import { locate } from '../../dependency_injection/locator';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** `openDeveloperMenu` opens it. */
    DeveloperMenu: PageOf;
    FeatureFlags: PageOf;
    FeaturesIndex: PageOf;
    LogConsole: PageOf;
  }
}

/** Pages for developers. Only a build that asks for them has any of their code. */
export function registerDeveloperMenu() {
  if (process.env.EXPO_PUBLIC_DEVELOPER_MENU) {
    registerPages({
      DeveloperMenu: { load: () => import('./ui/menu/DeveloperMenuPage'), path: () => '/developer' },
      FeatureFlags: { load: () => import('./ui/flags/FeatureFlagsPage'), path: () => '/flags' },
      FeaturesIndex: { load: () => import('./ui/features/FeaturesIndexPage'), path: () => '/features' },
      LogConsole: { load: () => import('./ui/logs/LogConsolePage') },
    });
    locate(DeepLinkHandler).addTargets({
      developer: () => openPage('DeveloperMenu', undefined, { root: true }),
      flags: () => openPage('FeatureFlags', undefined, { root: true }),
      features: () => openPage('FeaturesIndex', undefined, { root: true }),
    });
  }
}
