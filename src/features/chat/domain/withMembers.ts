import type { Chat, ChatMember } from './chat';

/** A direct or group chat with just these people in it. */
export const withMembers = (chat: Chat, members: readonly ChatMember[]): Chat => ({
  ...chat,
  members,
  participants: members.map(({ user }) => user),
  participantsCount: members.length,
});
