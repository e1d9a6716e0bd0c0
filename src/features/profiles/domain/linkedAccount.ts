export type SocialNetworkType = 'discord' | 'roblox';

/** A user's account at another service. */
export interface LinkedAccount {
  readonly name: string;
  /** The name for signing in to the service. On Roblox, `name` can be different. */
  readonly username: string;
  readonly profileUrl: string;
  /** Formatted for display: "14.06.2024". */
  readonly linkedDate: string;
}

export type LinkedAccounts = Readonly<Partial<Record<SocialNetworkType, LinkedAccount>>>;
