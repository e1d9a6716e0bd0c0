/*
 * Removes a person from the stored data and then cuts off their access. deleteAccount clears what
 * refers to the person, from posts and memberships to notifications and devices, and removes the
 * person's own record last. Only then does the mutation end the sessions and close the live
 * connections.
 */
import { leaveChat } from '../../data/chats.ts';
import { leaveCircle } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { deleteComment } from '../comments/writingComments.ts';
import { devicesByToken } from '../notifications/devices.ts';

/** Deletes a person's account and content. Their messages stay in the chats, without a name. */
function deleteAccount(data: Data, personId: string) {
  // Posts are only marked as deleted, and one that was deleted earlier keeps its original time.
  for (const post of data.posts.all) if (post.authorId === personId) post.deletedAt ??= data.now();
  for (const comment of data.comments.values())
    if (comment.authorId === personId) deleteComment(data, comment);
  for (const circle of data.circles.values()) leaveCircle(data, circle, personId);
  for (const chat of data.chats.values()) leaveChat(chat, personId);
  // Follows and blocks are cleared in both directions, so nobody else's list keeps the deleted id.
  for (const relation of [data.follows, data.blocks]) {
    for (const id of relation.getOutgoing(personId)) relation.set(personId, id, false);
    for (const id of relation.getIncoming(personId)) relation.set(id, personId, false);
  }
  data.notifications = data.notifications.filter(
    ({ fromId, receiverId }) => fromId !== personId && receiverId !== personId,
  );
  const devices = devicesByToken(data);
  // Removing the current entry while looping over a Map is allowed in JavaScript.
  for (const [token, device] of devices) if (device.personId === personId) devices.delete(token);
  data.people.delete(personId);
}

export const deletingAccount: Resolvers = {
  mutations: {
    deleteAccountRequest(_, { services, viewer: { id } }) {
      deleteAccount(services.data, id);
      services.sessions.end(id);
      services.live.closeConnectionsOf(id);
      return done;
    },
  },
};
