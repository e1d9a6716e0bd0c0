import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/postsRepository';
import { PostStore } from './PostStore';

/** Changes when the user has deleted posts. */
export const deletedPosts = new ChangeSignal();

/** Deletes all of these posts or, if the request fails, none. Lists remove deleted posts on their own. */
export async function deletePosts(ids: readonly Id[]) {
  const deletion = repository.deletePosts(ids);
  const outcomes = await Promise.all(
    ids.map((id) =>
      locate(PostStore).update(id, 'deleted', {
        apply: (post) => ({ ...post, deleted: true }),
        send: () => deletion,
        waitForResponse: true,
      }),
    ),
  );
  const failure = outcomes.find((outcome) => 'failure' in outcome);
  if (!failure) deletedPosts.report();
  return failure ?? success(undefined);
}
