import { openPage } from '../../../core/navigation/navigation';

/** Opens the list of the user's seeds, by circle. */
export const openSeeds = () => openPage('SeedHoldings');
