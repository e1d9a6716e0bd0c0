import type { Data } from './data.ts';

export interface Person {
  id: string;
  firebaseUid: string;
  username: string;
  fullName: string;
  bio: string;
  email: string;
  phone: string;
  age: number;
  languages: string[];
  likes: number;
  views: number;
  isVerified: boolean;
  profileImage: string;
  coverImage: string;
  createdAt: string;
  pendingSteps: string[];
  /** Kinds of notifications that the person doesn't want. */
  silenced: Set<string>;
  onlyMessagesFromFollowed: boolean;
}

export function personByName(data: Data, username: string): Person | undefined {
  const wanted = username.toLowerCase();
  return data.people.values().find((person) => person.username.toLowerCase() === wanted);
}

export const blockedEitherWay = ({ blocks }: Data, one: string, other: string) =>
  blocks.has(one, other) || blocks.has(other, one);
