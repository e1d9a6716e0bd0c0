/** Totals for all posts of a circle. The number of members is in `Circle`, so that joining updates it at once. */
export interface CircleStats {
  readonly likes: number;
  readonly views: number;
  readonly posts: number;
}
