import { readInt, readObject, readText, readTexts, type JsonObject } from '../json';
import { parsePublicUser, type PublicUser } from './publicUser';

const profileSetupSteps = [
  'None',
  'Age',
  'Email',
  'Phone',
  'Circles',
  'Username',
  'Languages',
  'ProfileImage',
] as const;
type ProfileSetupStep = (typeof profileSetupSteps)[number];

/** The signed-in user, including their private data. */
export interface PrivateProfile {
  readonly user: PublicUser;
  readonly phone: string;
  readonly email: string;
  /** Profile steps that the user still has to complete, in the back end's order. */
  readonly pendingSteps: readonly ProfileSetupStep[];
  readonly languages: readonly string[];
  readonly melonsAmount: number;
  readonly seedsAmount: number;
  readonly age: number;
}

export const privateProfileFields = `id username fullName bio email age phone languages likes views followers
  melonsAmount seedsAmount isVerified profileImage createdAt shareLink coverImage meta { pendingSteps }`;

export function parsePrivateProfile(json: JsonObject): PrivateProfile {
  const pendingSteps = readTexts(readObject(json, 'meta'), 'pendingSteps');
  return {
    user: parsePublicUser(json),
    phone: readText(json, 'phone'),
    email: readText(json, 'email'),
    pendingSteps: pendingSteps.map(parseStep),
    languages: readTexts(json, 'languages'),
    melonsAmount: readInt(json, 'melonsAmount'),
    seedsAmount: readInt(json, 'seedsAmount'),
    age: readInt(json, 'age'),
  };
}

const parseStep = (text: string) =>
  profileSetupSteps.find((step) => step.toLowerCase() === text.trim().toLowerCase()) ?? 'None';

/** Used when no user is signed in. */
export const noProfile = parsePrivateProfile({});
