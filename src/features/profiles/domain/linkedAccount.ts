export type SocialNetworkType = 'discord' | 'roblox';

/** Somebody's account at another service. */
export interface LinkedAccount {
  readonly name: string;
  readonly profileUrl: string;
  /** As it is shown: "14.06.2024". */
  readonly linkedDate: string;
}

export type LinkedAccounts = Readonly<Partial<Record<SocialNetworkType, LinkedAccount>>>;
