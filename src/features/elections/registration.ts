import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** Open with `openElection`. */
    DirectorElection: PageOf<{ circleId: Id }>;
    DirectorVote: PageOf<{ circleId: Id }>;
    ElectionsInfo: PageOf;
  }
}

const path = ({ circleId }: { circleId: Id }) => `/election/${circleId}`;

export function registerElections() {
  registerPages({
    DirectorElection: { load: () => import('./ui/DirectorElectionPage'), path },
    DirectorVote: { load: () => import('./ui/voting/DirectorVotePage'), path },
    ElectionsInfo: { load: () => import('./ui/ElectionsInfoPage') },
  });
  registerLinkTargets({ election: ({ id }) => ({ name: 'DirectorElection', params: { circleId: id } }) });
}
