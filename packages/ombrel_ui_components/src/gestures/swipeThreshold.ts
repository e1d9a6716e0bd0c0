/** A horizontal movement of this many points is a swipe, unless the vertical movement reaches this distance first. */
export const swipeThreshold = 20;
