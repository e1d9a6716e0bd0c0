/** A part of a text. It can be tapped if it has a `link`. */
type TextPart = { text: string; link?: string };

/**
 * Matches web and e-mail addresses. In Chinese and Japanese, an address ends at a full-width punctuation mark instead
 * of a space. The length before the `@` is limited: otherwise the search would take quadratic time in a long text
 * without spaces.
 */
const addresses =
  /\b(?:https?:\/\/|www\.)[^\s<>"\u3000-\u303F\uFF00-\uFFEF]+|[\w.+-]{1,64}@[\w-]+(?:\.[\w-]+)+/gi;

/** Splits a text into its web and e-mail addresses and the parts between them. */
export function splitLinks(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: match, index } of text.matchAll(addresses)) {
    const address = removePunctuation(match);
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: address, link: toUrl(address) });
    end = index + address.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}

/** Like `splitLinks`, but only up to `end`. An address that is cut off there still links to the whole address. */
export function splitLinksUpTo(text: string, end: number): TextPart[] {
  let remainingLength = end;
  return splitLinks(text).flatMap((part) => {
    const visibleText = part.text.slice(0, Math.max(0, remainingLength));
    remainingLength -= part.text.length;
    return visibleText ? { ...part, text: visibleText } : [];
  });
}

/** Removes trailing punctuation, and a closing bracket whose opening bracket is before the address. */
function removePunctuation(address: string): string {
  let unmatchedBrackets = address.split(')').length - address.split('(').length;
  let end = address.length;
  for (; end > 0; end -= 1) {
    const last = address[end - 1]!;
    if (last === ')' && unmatchedBrackets > 0) unmatchedBrackets -= 1;
    else if (!/[.,!?;:'*_~\]}»”’…]/.test(last)) break;
  }
  return address.slice(0, end);
}

function toUrl(address: string): string {
  if (/^https?:/i.test(address)) return address;
  return /^www\./i.test(address) ? `https://${address}` : `mailto:${address}`;
}

/** Links in users' texts could execute code. Links with these schemes can only open a web page or an e-mail. */
export function isSafeLink(link: string): boolean {
  return /^(?:https?|mailto):/i.test(link);
}
