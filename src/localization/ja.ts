import type { EnglishInJaKaKoZh, Translation } from './translation';

export const ja: Partial<Translation<EnglishInJaKaKoZh>> = {
  votesCount: (votes) => `${votes} 票`,
  daysAgo: (count) => `${count}日前`,
  signUpWith: (provider) => `${provider} でサインアップ`,
  signInWith: (provider) => `${provider} でサインイン`,
  replyTo: (userName) => `${userName} に返信`,
  nowDirectorOf: (circleName) =>
    `あなたは ${circleName} サークルのディレクターになりました 👑 次のことができるようになります:`,
  hoursRemaining: (hours) => `残り ${hours} 時間`,
  seedsInCircle: (seeds) => `あなたはこのサークルに ${seeds} 個の種を持っています`,
  sentAnAttachment: (userName) => `${userName} さんが添付ファイルを送信しました`,
  fileSizeLimit: (maxMegabytes) =>
    `選択したファイルの容量は ${maxMegabytes} MB を超えないようにしてください。それに応じてサイズを小さくしてください`,
  sentYouAnInvite: (userName) => `${userName} さんから招待状が届きました ✨`,
  circleModLabel: (circleName) => `${circleName} モッド`,
};
