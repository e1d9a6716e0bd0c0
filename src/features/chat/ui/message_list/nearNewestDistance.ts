/** Within this distance from the end, in points, the list follows new messages. */
export const nearNewestDistance = 60;
