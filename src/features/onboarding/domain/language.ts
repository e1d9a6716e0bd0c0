/** One that the app can be used in. */
export interface Language {
  /** Such as "pt". */
  readonly tag: string;
  /** As its speakers call it. */
  readonly displayName: string;
  /** An emoji. */
  readonly flag: string;
}
