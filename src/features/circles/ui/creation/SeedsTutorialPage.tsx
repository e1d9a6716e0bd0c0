import { openPage } from '../../../../core/navigation/navigation';
import { ElectionsExplainer } from '../../../elections/ui/shared/ElectionsExplainer';
import type { CreatedCircle } from '../../domain/openCircleCreation';
import { useFinishCreationOnBack } from './useFinishCreationOnBack';

/** Explains to the creator of a circle what their seeds are for, before they invite others. */
export default function SeedsTutorialPage(circle: CreatedCircle) {
  useFinishCreationOnBack(circle);
  return <ElectionsExplainer onContinue={() => void openPage('CircleCreated', circle)} />;
}
