import type { Data } from '../../data/data.ts';
import { escapeHtml } from '../../http/escapeHtml.ts';
import { readToken } from '../../jwt.ts';
import { findPod } from './pods.ts';

const createPage = (title: string, body: string) => `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title><style>
  body { margin: 0; min-height: 100vh; box-sizing: border-box; padding: 24px; display: flex; flex-direction: column;
    align-items: center; justify-content: center; gap: 16px; text-align: center; background: #f6f1ff; color: #232838;
    font: 16px/1.4 'Helvetica Neue', Arial, sans-serif; overflow-wrap: anywhere; }
  h1 { margin: 0; font-size: 28px; }
  p { margin: 0; }
  a { padding: 12px 32px; border-radius: 24px; background: #6c4df5; color: #fff; text-decoration: none; }
</style>${body}</html>`;

/** Returns who opened which pod in which circle. Undefined if the token is invalid, or the person has no access. */
function findVisit(data: Data, params: URLSearchParams) {
  // The app encodes the token twice.
  const token = decodeURIComponent(params.get('token') ?? '').replace(/^Bearer /, '');
  const claims = readToken(token);
  if (claims?.use !== 'pod' || !claims.podId || claims.exp * 1000 <= Date.parse(data.now())) return undefined;
  const pod = findPod(data, claims.podId);
  const person = data.people.get(claims.sub);
  const circle = data.circles.get(params.get('circleId') ?? '');
  const mayOpenPod = circle && pod.circles.has(circle.id) && circle.members.has(claims.sub);
  return person && mayOpenPod ? { pod, person, circle } : undefined;
}

/** The page of every sample pod, which greets the user. */
export function createPodStartPage(data: Data, params: URLSearchParams): string {
  const visit = findVisit(data, params);
  if (!visit)
    return createPage('Pod', '<h1>Who are you?</h1><p>This pod opens from a circle that has it.</p>');
  const [pod, person, circle] = [visit.pod.name, visit.person.username, visit.circle.name].map(escapeHtml);
  return createPage(
    pod!,
    `<h1>Hello, ${person}!</h1><p>This is ${pod} in ${circle}.</p><a href="/pods/finish">finish</a>`,
  );
}

/** Phones close the pod at this address. In the browser, the app can't see the address, so the page sends a message. */
export const podFinishPage = createPage(
  'Pod',
  `<p>Done.</p><script>(window.ReactNativeWebView ?? parent).postMessage('finish', '*')</script>`,
);
