/** The total likes and views of a user's posts. */
export interface ContentStats {
  readonly likes: number;
  readonly views: number;
}

/** The likes and dislikes of a user's posts and comments. */
export interface ContentCounters {
  readonly likes: number;
  readonly dislikes: number;
  readonly commentsLikes: number;
  readonly commentsDislikes: number;
}

export const postVibe = ({ likes, dislikes }: ContentCounters) => likes - dislikes;
export const commentVibe = (counters: ContentCounters) => counters.commentsLikes - counters.commentsDislikes;
