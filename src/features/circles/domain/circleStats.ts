/** What came of all that was posted in a circle. Its number of members is its own, where a join shows at once. */
export interface CircleStats {
  readonly likes: number;
  readonly views: number;
  readonly posts: number;
}
