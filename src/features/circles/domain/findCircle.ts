import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { getCircleByName } from '../data/circlesRepository';
import { putCircle } from './CircleStore';

/** Loads a circle by name and returns its id. Shared links contain only the name. */
export const findCircle = (name: string) => loadIntoStore(() => getCircleByName(name), putCircle);
