/** A piece of a text; one with an address can be tapped. */
type TextPart = { text: string; link?: string };

/**
 * Chinese and Japanese go on after an address without a blank, but not without a mark of their own. Names of mailboxes have
 * an end: else a text of letters alone would be searched anew from each of them.
 */
const addresses =
  /\b(?:https?:\/\/|www\.)[^\s<>"\u3000-\u303F\uFF00-\uFFEF]+|[\w.+-]{1,64}@[\w-]+(?:\.[\w-]+)+/gi;

/** Finds web and e-mail addresses. The pieces make up the whole text again. */
export function splitLinks(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: found, index } of text.matchAll(addresses)) {
    const address = withoutPunctuation(found);
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: address, link: complete(address) });
    end = index + address.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}

/** The pieces of a text's beginning. An address that it cuts still leads to the whole one. */
export function splitLinksUpTo(text: string, end: number): TextPart[] {
  let room = end;
  return splitLinks(text).flatMap((part) => {
    const shown = part.text.slice(0, Math.max(0, room));
    room -= part.text.length;
    return shown ? { ...part, text: shown } : [];
  });
}

/** The end of a sentence after an address isn't part of it, nor is a bracket that was opened before it. */
function withoutPunctuation(address: string): string {
  let openedBefore = address.split(')').length - address.split('(').length;
  let end = address.length;
  for (; end > 0; end -= 1) {
    const last = address[end - 1]!;
    if (last === ')' && openedBefore > 0) openedBefore -= 1;
    else if (!/[.,!?;:'*_~\]}»”’…]/.test(last)) break;
  }
  return address.slice(0, end);
}

function complete(address: string): string {
  if (/^https?:/i.test(address)) return address;
  return /^www\./i.test(address) ? `https://${address}` : `mailto:${address}`;
}

/** Text from other people may try to run something with a link; these can only open a page or a mail. */
export function isSafeLink(link: string): boolean {
  return /^(?:https?|mailto):/i.test(link);
}
