import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { Data } from '../data/data.ts';
import { declareState } from '../data/declareState.ts';

export const captchaSiteKey = 'local-captcha';

const tokenLifetime = 2 * 60_000;
const tokenTimes = declareState(() => new Map<string, number>());

/** Returns the website's captcha page, with `createCaptchaScript` instead of the captcha service's script. */
export async function createCaptchaPage(): Promise<string> {
  const page = await readFile(new URL('../../../public/captcha/index.html', import.meta.url), 'utf8');
  return page.replace(/https:[^"]*\/recaptcha\/api\.js/, '/recaptcha/api.js');
}

/** Creates a script that shows a single checkbox. Ticking it passes the captcha. */
export function createCaptchaScript(data: Data): string {
  const token = randomUUID();
  tokenTimes(data).set(token, Date.parse(data.now()));
  return `window.grecaptcha = {
  render(place, { sitekey, callback }) {
    const label = document.createElement('label');
    label.style = 'display:flex;align-items:center;gap:12px;padding:24px;border:1px solid #d3d3d3;border-radius:4px';
    const box = document.createElement('input');
    box.type = 'checkbox';
    box.style = 'width:24px;height:24px';
    box.onchange = () => window[callback](${JSON.stringify(token)});
    label.append(box, sitekey === '${captchaSiteKey}' ? 'I’m not a robot' : 'ERROR for site owner: Invalid site key');
    document.getElementById(place).append(label);
  },
};
window.onloadCallback();`;
}

/** A token can be used repeatedly for two minutes, so that the app can retry after a lost response. */
export function isCaptchaToken(data: Data, token: string): boolean {
  const createdAt = tokenTimes(data).get(token);
  return createdAt !== undefined && Date.parse(data.now()) - createdAt < tokenLifetime;
}
