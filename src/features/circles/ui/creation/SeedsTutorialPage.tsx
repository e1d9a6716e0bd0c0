import { openPage } from '../../../../core/navigation/navigation';
import { ElectionsExplainer } from '../../../elections/ui/shared/ElectionsExplainer';
import type { MadeCircle } from '../../domain/openCircleCreation';
import { useBackEndsCreation } from './useBackEndsCreation';

/** Explains to the creator of a circle what their seeds are for, before they invite others. */
export default function SeedsTutorialPage(circle: MadeCircle) {
  useBackEndsCreation(circle);
  return <ElectionsExplainer onContinue={() => void openPage('CircleCreated', circle)} />;
}
