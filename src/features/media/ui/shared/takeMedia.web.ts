import { openPage } from '../../../../core/navigation/navigation';
import type { takeMedia as OnPhones } from './takeMedia';

/** Browsers have no camera to open, so this is the app's own. */
export const takeMedia: typeof OnPhones = (kind) => openPage('TakeMedia', { kind });
