import type { EnglishInJaKaKoZh, Translation } from './translation';

export const ko: Partial<Translation<EnglishInJaKaKoZh>> = {
  votesCount: (votes) => `${votes}표`,
  characterCounter: (current, max) => `${current}/${max}자`,
  daysAgo: (count) => `${count}일 전`,
  hoursAgo: (count) => `${count}시간 전`,
  monthsAgo: (count) => `${count}개월 전`,
  signUpWith: (provider) => `${provider}로 가입`,
  signInWith: (provider) => `${provider}로 로그인`,
  replyTo: (userName) => `${userName}에게 답장`,
  hoursRemaining: (hours) => `${hours}시간 남음`,
  seedsInCircle: (seeds) => `이 서클에 ${seeds}개의 시드가 있습니다.`,
  sentAnAttachment: (userName) => `${userName}님이 첨부파일을 보냈습니다`,
};
