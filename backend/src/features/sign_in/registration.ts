import type { Feature } from '../Feature.ts';
import { discordSignIn } from './discordSignIn.ts';
import { signIn } from './signIn.ts';
import { signUp } from './signUp.ts';
import { usernameSignIn } from './usernameSignIn.ts';

export const signInFeature: Feature = {
  resolvers: {
    discordSignIn,
    signIn,
    signUp,
    usernameSignIn,
  },
};
