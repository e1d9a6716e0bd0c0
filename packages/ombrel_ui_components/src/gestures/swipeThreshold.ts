/** Points of sideways movement that make a swipe; as much up or down first makes none. */
export const swipeThreshold = 20;
