import { randomUUID } from 'node:crypto';
import { createUid } from '../phoneSignIn.ts';
import type { Data } from './data.ts';
import type { Setting } from './notifications.ts';

export interface Person {
  id: string;
  firebaseUid: string;
  username: string;
  fullName: string;
  bio: string;
  email: string;
  phone: string;
  age: number;
  /** "yyyy-MM-dd", or "" if not entered at sign-up. No response contains it. */
  birthDate: string;
  languages: string[];
  likes: number;
  views: number;
  isVerified: boolean;
  profileImage: string;
  coverImage: string;
  createdAt: string;
  pendingSteps: string[];
  /** Kinds of notifications that the person doesn't want. */
  disabledNotifications: Set<Setting>;
  onlyMessagesFromFollowed: boolean;
}

type NewPerson = Pick<Person, 'username' | 'phone'> & Partial<Person>;

export function addPerson(data: Data, fields: NewPerson): Person {
  const person = createPerson(data, { firebaseUid: createUid(fields.phone), ...fields });
  data.people.set(person.id, person);
  return person;
}

/** Returns the author of some content, or a placeholder named "deleted account" if the account was deleted. */
export const authorOf = (data: Data, id: string): Person =>
  data.people.get(id) ?? createPerson(data, { id, username: 'deleted account', phone: '' });

function createPerson(data: Data, fields: NewPerson): Person {
  return {
    id: randomUUID(),
    firebaseUid: '',
    fullName: '',
    bio: '',
    email: '',
    age: 18,
    birthDate: '',
    languages: ['en'],
    likes: 0,
    views: 0,
    isVerified: false,
    profileImage: '',
    coverImage: '',
    createdAt: data.now(),
    pendingSteps: [],
    disabledNotifications: new Set(),
    onlyMessagesFromFollowed: false,
    ...fields,
  };
}

export function findPersonByUsername(data: Data, username: string): Person | undefined {
  const lowerCaseName = username.toLowerCase();
  return data.people.values().find((person) => person.username.toLowerCase() === lowerCaseName);
}

/** Returns true if the person's full name or user name contains the search text. */
export const matchesName = ({ username, fullName }: Person, search?: string | null) =>
  `${username}\n${fullName}`.toLowerCase().includes(search?.trim().toLowerCase() ?? '');

export const isBlockedEitherWay = ({ blocks }: Data, one: string, other: string) =>
  blocks.has(one, other) || blocks.has(other, one);
