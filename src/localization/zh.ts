import type { EnglishInJaKaKoZh, Translation } from './translation';

export const zh: Partial<Translation<EnglishInJaKaKoZh>> = {
  votesCount: (votes) => `${votes} 票`,
  characterCounter: (current, max) => `${current}/${max} 个字符`,
  daysAgo: (count) => `${count} 天前`,
  signUpWith: (provider) => `使用${provider}注册`,
  signInWith: (provider) => `使用${provider}登录`,
  nowDirectorOf: (circleName) => `你现在是${circleName}圈子的负责人👑你将能够：`,
  stepNumber: (step) => `步骤${step}`,
  hoursRemaining: (hours) => `还剩 ${hours} 小时`,
  sentAnAttachment: (userName) => `${userName} 发送了一个附件`,
  glitterbombedYou: (userName) => `✨ ${userName} glitterbombed 你 ✨`,
};
