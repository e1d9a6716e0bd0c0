/** What came back for all that somebody has posted. */
export interface ContentStats {
  readonly likes: number;
  readonly views: number;
}
