import { lazyPage } from '../../../../core/navigation/lazyPage';

/** Most people have no pods yet, and needn't fetch what draws them. */
export const LazyTrendingPods = lazyPage(() => import('./TrendingPods'));
