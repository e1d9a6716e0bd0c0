import { DeepLinkHandler } from '../../core/navigation/DeepLinkHandler';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import { locate } from '../../dependency_injection/locator';
import { openCircleDetails } from './domain/openCircleDetails';
import { openNamedCircle } from './domain/openNamedCircle';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** `openCircleDetails` opens it. */
    CircleDetails: PageOf<{ circleId: Id }>;
    CircleSettings: PageOf<{ circleId: Id }>;
    EditCircle: PageOf<{ circleId: Id }>;
    EditRules: PageOf<{ circleId: Id }>;
    CircleConfig: PageOf<{ circleId: Id }>;
    RecentCircles: PageOf;
  }
}

export function registerCircles() {
  registerPages({
    CircleDetails: {
      load: () => import('./ui/details/CircleDetailsPage'),
      path: ({ circleId }) => `/circle/${circleId}`,
    },
    CircleSettings: { load: () => import('./ui/settings/CircleSettingsPage') },
    EditCircle: { load: () => import('./ui/editing/EditCirclePage') },
    EditRules: { load: () => import('./ui/editing/EditRulesPage') },
    CircleConfig: { load: () => import('./ui/settings/CircleConfigPage') },
    RecentCircles: { load: () => import('./ui/RecentCirclesPage') },
  });
  locate(DeepLinkHandler).addTargets({
    circle: ({ id, name }) => (id ? openCircleDetails(id) : openNamedCircle(name)),
  });
}
