import type { Data } from '../../../data/data.ts';
import type { Post } from '../../../data/posts.ts';
import { minutesAgo } from '../../../sample/ago.ts';
import { personId } from '../../../sample/people.ts';
import { sampleId } from '../../../sample/sampleId.ts';
import { addCollection } from '../collections.ts';

export const collectionId = (owner: string, title: string) => sampleId('collection', `${owner} ${title}`);

interface SampleCollection {
  owner: string;
  title: string;
  isPublic?: boolean;
  /** In the order in which they were added. The app shows the first one last. */
  posts: () => readonly Post[];
}

/** Adds a collection. Its posts were saved one minute apart, and added to the collection later. */
export function addSampleCollection(data: Data, { owner, title, isPublic = true, posts }: SampleCollection) {
  const ownerId = personId(owner);
  const { addedAt } = addCollection(data, {
    id: collectionId(owner, title),
    ownerId,
    title,
    isPublic,
    createdAt: minutesAgo(data, 6000),
  });
  data.fillPostsLater(() => {
    for (const [i, post] of posts().entries()) {
      post.saves.set(ownerId, minutesAgo(data, 5000 - i));
      addedAt.set(post.id, minutesAgo(data, 2500 - i));
    }
  });
}
