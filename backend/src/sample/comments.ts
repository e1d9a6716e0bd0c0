/*
 * Turns a list of short comment samples into full comments on one post. Ids and times are worked
 * out from the list's order first, then each sample goes to addComment with its pictures added as
 * attachments on the way. The post must already have its final createdAt and shortId, since times
 * and ids derive from them.
 */
import { addComment } from '../data/comments.ts';
import type { Data } from '../data/data.ts';
import type { Post } from '../data/posts.ts';
import type { Subject } from '../media/subjects.ts';
import { addSampleFiles, photoFile } from './files.ts';
import { personId } from './people.ts';
import { sampleId } from './sampleId.ts';

export interface SampleComment {
  /** User name. */
  author: string;
  text: string;
  /** Index of the comment that this one replies to. */
  replyTo?: number;
  likes?: number;
  dislikes?: number;
  isPinned?: boolean;
  isDeleted?: boolean;
  pictures?: Subject[];
}

/** Adds comments to a post, evenly spread between its creation and now. */
export function addSampleComments(data: Data, post: Post, comments: SampleComment[]) {
  const start = Date.parse(post.createdAt);
  // Dividing by one more than the count keeps comments off both ends: three comments on a post
  // that is 80 minutes old come 20, 40 and 60 minutes after it.
  const pause = (Date.parse(data.now()) - start) / (comments.length + 1);
  // All ids exist before the loop, so that replyTo can be looked up by index.
  const ids = comments.map((_, i) => sampleId(`comment ${post.shortId}`, String(i)));
  for (const [i, comment] of comments.entries()) {
    const { author, text, replyTo, likes, dislikes, isPinned, isDeleted, pictures = [] } = comment;
    const id = ids[i]!;
    const createdAt = new Date(start + pause * (i + 1)).toISOString();
    const anonymousReactions = { ':heart:': likes ?? 0, ':thumbsdown:': dislikes ?? 0 };
    const authorId = personId(author);
    addComment(data, {
      id,
      postId: post.id,
      parentId: replyTo === undefined ? '' : ids[replyTo]!,
      authorId,
      text,
      createdAt,
      deletedAt: isDeleted ? createdAt : null,
      attachmentIds: addSampleFiles(
        data,
        id,
        authorId,
        pictures.map((subject, index) => photoFile(subject, `${id}-${index}`, 'square')),
      ),
      reactions: { byPerson: new Map(), anonymousReactions },
    });
    // If several samples are pinned, the last one wins.
    if (isPinned) post.pinnedCommentId = id;
  }
}
