import { deduplicateInFlight } from '../../../../core/graphql/deduplicateInFlight';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { notifyContactOfPost } from '../../../profiles/domain/contacts';
import { ContactInvites } from '../../../profiles/ui/shared/ContactInvites';
import { PostStore } from '../../domain/PostStore';
import { countShare } from '../../domain/sharePostLink';

/** The user's contacts, to send them a post. Sending the post counts as sharing it. */
export function contactsForPost(postId: Id, options: { isWanted: boolean }) {
  const tell = notifyContactOfPost(postId);
  return new ContactInvites(
    (...contact) =>
      deduplicateInFlight(`post ${postId} to ${contact[0]}`, async () => {
        const answer = await withFailureSheet(tell(...contact));
        const post = locate(PostStore).get(postId);
        if ('value' in answer && post) void withFailureToast(countShare(post));
        return 'value' in answer;
      }),
    options,
  );
}
