import { sendOnce } from '../../../../core/graphql/sendOnce';
import { tellBySheet, tellByToast } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { tellContactOfPost } from '../../../profiles/domain/contacts';
import { ContactInvites } from '../../../profiles/ui/shared/ContactInvites';
import { PostStore } from '../../domain/PostStore';
import { noteShare } from '../../domain/sharePostLink';

/** The user's contacts, to send them a post. Sending the post counts as sharing it. */
export function contactsForPost(postId: Id, options: { isWanted: boolean }) {
  const tell = tellContactOfPost(postId);
  return new ContactInvites(
    (...contact) =>
      sendOnce(`post ${postId} to ${contact[0]}`, async () => {
        const answer = await tellBySheet(tell(...contact));
        const post = locate(PostStore).get(postId);
        if ('value' in answer && post) void tellByToast(noteShare(post));
        return 'value' in answer;
      }),
    options,
  );
}
