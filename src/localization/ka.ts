import type { EnglishInJaKaKoZh, Translation } from './translation';

export const ka: Partial<Translation<EnglishInJaKaKoZh>> = {
  signUpWith: (provider) => `დარეგისტრირდით ${provider}-ით`,
  signInWith: (provider) => `შედით ${provider}-ით`,
  replyTo: (userName) => `პასუხის გაცემა ${userName}-ზე`,
  hoursRemaining: (hours) => `დარჩენილია ${hours} სთ`,
  sentAnAttachment: (userName) => `${userName}-მა გაგზავნა დანართი`,
};
