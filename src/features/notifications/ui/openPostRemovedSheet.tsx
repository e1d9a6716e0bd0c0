import { openSheet } from '../../../core/overlays/overlays';
import { CircleExampleSheet } from './CircleExampleSheet';

export const openPostRemovedSheet = () => openSheet(() => <CircleExampleSheet />);
