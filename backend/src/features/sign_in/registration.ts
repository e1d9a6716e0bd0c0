import type { Feature } from '../Feature.ts';
import { signIn } from './sign_in.ts';

export const signInFeature: Feature = {
  answers: {
    signIn,
  },
};
