/** Within this distance from the end, in points, the list scrolls to new messages. */
export const nearNewestDistance = 60;
