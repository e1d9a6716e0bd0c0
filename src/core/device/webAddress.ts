/** The address of a web page as people write it, "example.org" too. Undefined for anything else. */
export function webAddress(text: string): string | undefined {
  const hasScheme = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(text);
  try {
    const { protocol, href } = new URL(hasScheme ? text : `https://${text}`);
    return /^https?:$/.test(protocol) ? href : undefined;
  } catch {
    return undefined;
  }
}
