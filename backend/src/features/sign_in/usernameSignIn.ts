import { findPersonByUsername } from '../../data/people.ts';
import { declareState } from '../../data/declareState.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { captchaSiteKey, isCaptchaToken } from '../../outside/captcha.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { createSignInResponse } from './signIn.ts';

/** The id of the person whom a sent code signs in, by the code's verification id. */
const personIdsByVerification = declareState(() => new Map<string, string>());

export const usernameSignIn: Resolvers = {
  openToAnyone: ['getSignInCaptchaParams', 'signInWithUsername', 'checkVerificationCode'],

  queries: {
    getSignInCaptchaParams: () => ({ recaptchaSiteKey: captchaSiteKey }),
  },

  mutations: {
    signInWithUsername(
      { username, recaptchaToken }: { username: string; recaptchaToken: string },
      { data, services },
    ) {
      if (!isCaptchaToken(data, recaptchaToken))
        throw new Refusal('PermissionDenied', 'the captcha was not passed');
      const { id, phone, email } = requireFound(findPersonByUsername(data, username.trim()), 'user');
      if (!phone && !email)
        throw new Refusal('FailedPrecondition', 'the user has neither a phone number nor an e-mail address');
      const { verificationId } = services.phoneSignIn.sendCode(phone || email);
      personIdsByVerification(data).set(verificationId, id);
      return {
        signInMethod: phone ? 'PHONE' : 'EMAIL',
        maskedIdentifier: phone
          ? phone.replace(/^(\+\d).*(\d\d)$/, '$1***$2')
          : email.replace(/^(.).*@/, '$1***@'),
        sessionInfo: verificationId,
      };
    },

    checkVerificationCode({ code, sessionInfo }: { code: string; sessionInfo: string }, context) {
      const { data, services } = context;
      const personId = personIdsByVerification(data).get(sessionInfo);
      const person = personId && data.people.get(personId);
      if (!person || 'error' in services.phoneSignIn.checkCode(sessionInfo, code))
        throw new Refusal('InvalidArgument', 'no such code was sent, or it is too old');
      return createSignInResponse(context, person.id, services.sessions.start(person.id));
    },
  },
};
