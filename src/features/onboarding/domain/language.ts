/** A language that the app supports. */
export interface Language {
  /** Such as "pt". */
  readonly tag: string;
  /** In the language itself, such as "Português". */
  readonly displayName: string;
  /** An emoji. */
  readonly flag: string;
}
