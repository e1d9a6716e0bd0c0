import Animated from 'react-native-reanimated';

/**
 * A view whose style may hold transitions (`transitionProperty`) and animations (`animationName`). Browsers run these by
 * themselves, so there the first pages get by without the library that phones need for it.
 */
export const MovingView = Animated.View;
