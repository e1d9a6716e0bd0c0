import { openPage } from '../../../../core/navigation/navigation';
import type { Id } from '../../../../core/paging';
import { ElectionsExplainer } from '../../../elections/ui/shared/ElectionsExplainer';
import type { ComposedPostContent } from '../../../posts/domain/composedPost';
import { finishCircleCreation } from '../../domain/openCircleCreation';
import { useBackEndsCreation } from './useBackEndsCreation';

/** Tells a circle's maker what their seeds are for, before they invite others. */
export default function SeedsTutorialPage(circle: { circleId: Id; content?: ComposedPostContent }) {
  useBackEndsCreation(() => finishCircleCreation(circle.circleId, circle.content));
  return <ElectionsExplainer onContinue={() => void openPage('CircleCreated', circle, { root: true })} />;
}
