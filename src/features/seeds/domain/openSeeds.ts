import { openPage } from '../../../core/navigation/navigation';

/** The own seeds, circle by circle. */
export const openSeeds = () => openPage('SeedHoldings');
