import { registerLinkTargets, registerPublicLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Opened by `openDeveloperMenu`. */
    DeveloperMenu: PageOf;
    FeatureFlags: PageOf;
    FeaturesIndex: PageOf;
    LogConsole: PageOf;
    /** The discover tab as a page of its own. */
    DiscoverExplore: PageOf;
    ImagePick: PageOf;
    VideoEditorSample: PageOf;
  }
}

/** Registers the pages for developers. Release builds don't contain their code. */
export function registerDeveloperMenu() {
  if (process.env.EXPO_PUBLIC_DEVELOPER_MENU) {
    registerPages({
      DeveloperMenu: { load: () => import('./ui/menu/DeveloperMenuPage'), path: () => '/developer' },
      FeatureFlags: { load: () => import('./ui/flags/FeatureFlagsPage'), path: () => '/flags' },
      FeaturesIndex: { load: () => import('./ui/features/FeaturesIndexPage'), path: () => '/features' },
      LogConsole: { load: () => import('./ui/logs/LogConsolePage') },
      DiscoverExplore: { load: () => import('../discover/ui/DiscoverExplorePage') },
      ImagePick: { load: () => import('./ui/features/ImagePickPage') },
      VideoEditorSample: { load: () => import('./ui/features/VideoEditorSamplePage') },
    });
    registerPublicLinkTargets({
      developer: () => ({ name: 'DeveloperMenu' }),
      flags: () => ({ name: 'FeatureFlags' }),
    });
    registerLinkTargets({ features: () => ({ name: 'FeaturesIndex' }) });
  }
}
