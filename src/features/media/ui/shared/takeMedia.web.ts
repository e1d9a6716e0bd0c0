import { openPage } from '../../../../core/navigation/navigation';
import type { takeMedia as OnPhones } from './takeMedia';

/** Browsers can't open a camera app: this opens the app's own camera page. */
export const takeMedia: typeof OnPhones = (kind) => openPage('TakeMedia', { kind });
