/*
 * Builds an HTML page that lists phone numbers to sign in with, each with its person and any code
 * that is waiting. `createPeoplePage` reads people and codes anew on each call and keeps nothing
 * between calls. The script in the page fetches the same address again and swaps in the new list,
 * so the server doesn't have to notify open pages.
 */
import type { Data } from '../data/data.ts';
import { type PhoneSignIn, formatPhoneNumber } from '../phoneSignIn.ts';
import { escapeHtml as escape } from './escapeHtml.ts';

/**
 * `user-select: all` makes one click select a whole number or code. That selection also pauses the
 * refresh script, so the list isn't replaced before the text is copied.
 */
const style = `
  :root { color-scheme: light dark; --line: light-dark(#ececf1, #2c2c34); --soft: light-dark(#6b6b76, #a3a3af); }
  body { margin: 0 auto; max-width: 640px; padding: 24px 16px 64px; font: 16px/1.4 'Helvetica Neue', Arial, sans-serif;
    background: light-dark(#fff, #16161a); color: light-dark(#1b1b20, #f3f3f6); }
  h1 { font-size: 24px; margin: 0 0 4px; }
  p { margin: 0; color: var(--soft); overflow-wrap: anywhere; }
  ul { list-style: none; margin: 20px 0 0; padding: 0; }
  li { display: flex; align-items: center; gap: 12px; padding: 12px 0; border-bottom: 1px solid var(--line); }
  img, .new { width: 48px; height: 48px; border-radius: 50%; flex: none; }
  .new { display: grid; place-items: center; background: var(--line); }
  div { flex: 1; min-width: 0; }
  strong { font-weight: 600; }
  .number { white-space: nowrap; user-select: all; font-variant-numeric: tabular-nums; }
  .code { padding: 6px 12px; border-radius: 12px; background: #6c4df5; color: #fff; user-select: all;
    font: 600 20px/1.3 Menlo, Consolas, monospace; letter-spacing: 2px; }`;

/** Reloads the list every second to show new codes, except while text is selected. */
const refresh = `setInterval(async () => {
  if (document.hidden || !getSelection().isCollapsed) return;
  const page = await fetch(location.href).then((response) => response.text(), () => '');
  const list = new DOMParser().parseFromString(page, 'text/html').querySelector('ul');
  if (list && list.innerHTML !== document.querySelector('ul').innerHTML) document.querySelector('ul').replaceWith(list);
}, 1000);`;

/** Creates a page with all people and their phone numbers. Numbers with an unused SMS code come first. */
export function createPeoplePage(data: Data, phoneSignIn: PhoneSignIn): string {
  const codes = phoneSignIn.unusedCodes;
  // A set keeps the order of insertion and drops repeats, so a person's number that also has a
  // code appears once, near the top. People without a phone number are left out.
  const numbers = new Set([
    ...codes.map(({ phoneNumber }) => phoneNumber),
    ...data.people
      .values()
      .map(({ phone }) => phone)
      .filter(Boolean),
  ]);
  const rows = [...numbers].map((number) => {
    // Undefined for a number that has a code but no account yet; the row then shows a plus sign
    // and 'Somebody new'.
    const person = data.people.values().find(({ phone }) => phone === number);
    const code = codes.find(({ phoneNumber }) => phoneNumber === number)?.code;
    const picture = person
      ? `<img src="${escape(person.profileImage)}" alt="">`
      : '<span class="new">+</span>';
    // Names and bios are escaped because they go straight into the markup.
    const description = person ? `@${escape(person.username)} · ${escape(person.bio)}` : 'no account yet';
    return `<li>${picture}<div><strong>${escape(person?.fullName ?? 'Somebody new')}</strong><p>${description}</p>
<span class="number">${formatPhoneNumber(number)}</span></div>${code ? `<span class="code">${code}</span>` : ''}</li>`;
  });
  // The script takes the first `ul` of the old and the new page, so the list of people has to stay
  // the first one. If a fetch fails, it finds no list and leaves the page as it is.
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>People of Ombrel</title><style>${style}</style>
<h1>People</h1><p>Sign in with one of these numbers. The code appears here. To be signed in as two people at once, use a private window.</p>
<ul>${rows.join('')}</ul><script>${refresh}</script></html>`;
}
