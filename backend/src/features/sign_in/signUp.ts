import { addPerson, type Person } from '../../data/people.ts';
import type { Data } from '../../data/data.ts';
import { requireFreeUsername } from '../../data/usernames.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import type { Lifetimes } from '../../sessions.ts';
import { type Credentials, checkCredentials, createSignInResponse } from './signIn.ts';

interface SignUpInput {
  username: string;
  displayName: string;
  age?: number | null;
  birthDate?: string | null;
  languageCodes?: string[] | null;
  profileImageID?: string | null;
}

export const signUp: Resolvers = {
  openToAnyone: ['signUpWithFirebase'],

  mutations: {
    signUpWithFirebase(
      args: { credentials: Credentials; userInfo: SignUpInput; debugOption?: Lifetimes },
      context,
    ) {
      const { credentials, userInfo } = args;
      const { data, services } = context;
      checkCredentials(services, credentials);
      const firebaseUid = credentials.thirdPartyUserid;
      if (data.people.values().some((person) => person.firebaseUid === firebaseUid))
        throw new Refusal('AlreadyExists', 'this user has an account');
      requireFreeUsername(data, userInfo.username);
      const image = userInfo.profileImageID;
      if (image) requireFound(data.files.get(image), 'profile image');
      const { id } = addPerson(data, {
        username: userInfo.username,
        fullName: userInfo.displayName,
        firebaseUid,
        phone: services.phoneSignIn.readPhoneNumber(firebaseUid, credentials.accessToken) ?? '',
        age: userInfo.birthDate ? computeAge(userInfo.birthDate, data.now()) : (userInfo.age ?? 0),
        birthDate: userInfo.birthDate ?? '',
        languages: (userInfo.languageCodes ?? []).filter(Boolean),
        profileImage: image ? `/media/files/${image}` : '',
      });
      return createSignInResponse(context, id, services.sessions.start(id, args.debugOption));
    },

    updateUserPhone({ firebaseToken }: { firebaseToken: string }, { data, services, viewer }) {
      const claims = services.phoneSignIn.readIdToken(firebaseToken);
      if (!claims?.phone_number) throw new Refusal('InvalidArgument', 'the ID token confirms no number');
      if (findOtherOwner(data, claims.phone_number, viewer))
        throw new Refusal('AlreadyExists', 'the number is that of another account');
      viewer.phone = claims.phone_number;
      // Required for signing in with the new number.
      viewer.firebaseUid = claims.sub;
      return done;
    },
  },
};

const findOtherOwner = (data: Data, phone: string, viewer: Person) =>
  data.people.values().find((person) => person.phone === phone && person !== viewer);

/** Returns the age in years. Both dates must begin with "yyyy-MM-dd". */
function computeAge(birthDate: string, today: string): number {
  const hadBirthday = today.slice(5, 10) >= birthDate.slice(5, 10);
  return Number(today.slice(0, 4)) - Number(birthDate.slice(0, 4)) - (hadBirthday ? 0 : 1);
}
