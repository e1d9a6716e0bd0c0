import type { Feature } from '../Feature.ts';
import { discordSignIn } from './discord.ts';
import { signIn } from './sign_in.ts';
import { signUp } from './signUp.ts';
import { usernameSignIn } from './username.ts';

export const signInFeature: Feature = {
  resolvers: {
    discordSignIn,
    signIn,
    signUp,
    usernameSignIn,
  },
};
