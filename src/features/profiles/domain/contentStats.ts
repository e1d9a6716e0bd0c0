/** What came back for all that somebody has posted. */
export interface ContentStats {
  readonly likes: number;
  readonly views: number;
}

/** What others think of the posts and the comments that somebody wrote. */
export interface ContentCounters {
  readonly likes: number;
  readonly dislikes: number;
  readonly commentsLikes: number;
  readonly commentsDislikes: number;
}

export const postVibe = ({ likes, dislikes }: ContentCounters) => likes - dislikes;
export const commentVibe = (counters: ContentCounters) => counters.commentsLikes - counters.commentsDislikes;
