import { lazyPage } from '../../../../core/navigation/lazyPage';

/** Loaded on demand, because this section is switched off by default. */
export const LazyTrendingPods = lazyPage(() => import('./TrendingPods'));
