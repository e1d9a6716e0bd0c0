/**
 * Returns the full address of a web page, also for input like "example.org". Undefined for other kinds of links and for
 * text with spaces.
 */
export function webAddress(text: string): string | undefined {
  const hasScheme = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(text);
  try {
    const { protocol, href } = new URL(hasScheme ? text : `https://${text}`);
    return /^https?:$/.test(protocol) ? href : undefined;
  } catch {
    return undefined;
  }
}
