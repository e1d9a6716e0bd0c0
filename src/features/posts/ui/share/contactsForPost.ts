import { deduplicateInFlight } from '../../../../core/graphql/deduplicateInFlight';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { notifyContactOfPost } from '../../../profiles/domain/contacts';
import { ContactInvites } from '../../../profiles/ui/shared/ContactInvites';
import { PostStore } from '../../domain/PostStore';
import { countShare } from '../../domain/sharePostLink';

/** The user's contacts, to send them a post. Sending the post counts as sharing it. */
export function contactsForPost(postId: Id, options: { shouldUploadContacts: boolean }) {
  const notify = notifyContactOfPost(postId);
  return new ContactInvites(
    (...contact) =>
      deduplicateInFlight(`post ${postId} to ${contact[0]}`, async () => {
        const result = await withFailureSheet(notify(...contact));
        const post = locate(PostStore).get(postId);
        if ('value' in result && post) void withFailureToast(countShare(post));
        return 'value' in result;
      }),
    options,
  );
}
