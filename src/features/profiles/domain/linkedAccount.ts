export type SocialNetworkType = 'discord' | 'roblox';

/** Somebody's account at another service. */
export interface LinkedAccount {
  readonly name: string;
  /** What they sign in with there. At Roblox the name can be another. */
  readonly username: string;
  readonly profileUrl: string;
  /** As it is shown: "14.06.2024". */
  readonly linkedDate: string;
}

export type LinkedAccounts = Readonly<Partial<Record<SocialNetworkType, LinkedAccount>>>;
