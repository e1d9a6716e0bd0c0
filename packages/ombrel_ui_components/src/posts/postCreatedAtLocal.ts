/** When a post was made; nothing when its time can't be read, and then its views show none. */
export function postCreatedAtLocal({ createdAt }: { readonly createdAt: string }): Date | undefined {
  const date = new Date(createdAt);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
