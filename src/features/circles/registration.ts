import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import type { PostType } from '../posts/domain/post';
import type { CircleChanges } from './domain/circleChanges';
import type { CircleCustomRole } from './domain/circleRoles';
import type { CreatedCircle } from './domain/openCircleCreation';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Open with `openCircleDetails`. A link may contain only the circle's name; the page then looks up the id. */
    CircleDetails: PageOf<{ circleId: Id; name?: string }>;
    CircleSettings: PageOf<{ circleId: Id }>;
    EditCircle: PageOf<{ circleId: Id }>;
    EditRules: PageOf<{ circleId: Id }>;
    CircleConfig: PageOf<{ circleId: Id }>;
    Discord: PageOf<{ circleId: Id }>;
    CircleRoles: PageOf<{ circleId: Id }>;
    InviteToCircle: PageOf<{ circleId: Id }>;
    BannedUsers: PageOf<{ circleId: Id }>;
    BanUser: PageOf<{ circleId: Id }>;
    BlacklistedWords: PageOf<{ circleId: Id }>;
    CircleRoleEditor: PageOf<{ circleId: Id; role: CircleCustomRole }>;
    /** The first step of creating a circle. Open with `openCircleCreation`. The next steps follow in order. */
    CreateCircle: PageOf<{ postKind?: PostType }>;
    NewCircleOptions: PageOf<{ changes: CircleChanges; postKind?: PostType }>;
    NewCircleSeeds: PageOf<CreatedCircle>;
    CircleGovernance: PageOf<CreatedCircle>;
    SeedsTutorial: PageOf<CreatedCircle>;
    CircleCreated: PageOf<CreatedCircle>;
    RecentCircles: PageOf;
  }
}

export function registerCircles() {
  registerPages({
    CircleDetails: {
      load: () => import('./ui/details/CircleDetailsPage'),
      path: ({ circleId, name = '' }) =>
        circleId ? `/circle/${circleId}` : `/c/${encodeURIComponent(name)}`,
    },
    CircleSettings: { load: () => import('./ui/settings/CircleSettingsPage') },
    EditCircle: { load: () => import('./ui/editing/EditCirclePage') },
    EditRules: { load: () => import('./ui/editing/EditRulesPage') },
    CircleConfig: { load: () => import('./ui/settings/CircleConfigPage') },
    Discord: { load: () => import('./ui/settings/DiscordPage') },
    CircleRoles: { load: () => import('./ui/roles/CircleRolesPage') },
    CircleRoleEditor: { load: () => import('./ui/roles/CircleRoleEditorPage') },
    InviteToCircle: { load: () => import('./ui/people/InviteToCirclePage') },
    BannedUsers: { load: () => import('./ui/people/BannedUsersPage') },
    BanUser: { load: () => import('./ui/people/BanUserPage') },
    BlacklistedWords: { load: () => import('./ui/words/BlacklistedWordsPage') },
    CreateCircle: { load: () => import('./ui/creation/CreateCirclePage') },
    NewCircleOptions: { load: () => import('./ui/creation/NewCircleOptionsPage'), requiresCaller: true },
    NewCircleSeeds: { load: () => import('./ui/creation/NewCircleSeedsPage') },
    CircleGovernance: { load: () => import('./ui/creation/CircleGovernancePage') },
    SeedsTutorial: { load: () => import('./ui/creation/SeedsTutorialPage') },
    CircleCreated: { load: () => import('./ui/creation/CircleCreatedPage') },
    RecentCircles: { load: () => import('./ui/RecentCirclesPage') },
  });
  registerLinkTargets({
    circle: ({ id, name }) => ({ name: 'CircleDetails', params: { circleId: id, name } }),
  });
}
