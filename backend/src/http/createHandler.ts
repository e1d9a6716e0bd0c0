/*
 * Routes each HTTP request of the back end to the code that answers it. The handler sets a
 * cross-origin header and replies to preflights, then tries the exact routes, uploads, consent
 * pages, media and finally the app's files; the first match wins. Routes write their responses
 * themselves and share `services` and `controls` through the closure, so what one request changes
 * there is seen by later ones. Errors thrown on the way become a 400 unless the headers are
 * already out.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Controls } from '../Controls.ts';
import type { OutsideService } from '../data/outsideAccounts.ts';
import { maxRequestBytes, maxUploadBytes, receiveUpload } from '../features/files/files.ts';
import { podFinishPage, createPodStartPage } from '../features/pods/podPages.ts';
import { handleQuery } from '../graphql/handleQuery.ts';
import { signInWithAccount } from '../features/sign_in/signInWithAccount.ts';
import { createConsentPage } from '../outside/consentPage.ts';
import { feedbackPage } from '../outside/feedbackPage.ts';
import { createCaptchaPage, createCaptchaScript } from '../outside/captcha.ts';
import { findMedia } from '../media/media.ts';
import { contacts } from '../sample/contacts.ts';
import { gallery } from '../sample/gallery.ts';
import type { Services } from '../services.ts';
import { AppFiles } from './AppFiles.ts';
import { sendCompressed } from './compress.ts';
import { sendBytes } from './sendBytes.ts';
import { gifService } from './gifService.ts';
import { createPeoplePage } from './peoplePage.ts';
import { readBody, readJson } from './readBody.ts';

type Handler = (request: IncomingMessage, response: ServerResponse) => unknown;

const sendJson = (response: ServerResponse, status: number, value: unknown) =>
  response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(value));

const sendHtml = (response: ServerResponse, page: string) =>
  response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(page);

/** Leaves a malformed path as it is. It matches no file, so it opens the app. */
function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}

/** The address under which the client reached this back end. */
const originOf = ({ headers }: IncomingMessage) =>
  `http://${String(headers['x-forwarded-host'] ?? headers.host)}`;

/** Closes the connection in the middle of the response. If it sent nothing at all, browsers would retry the request. */
function breakConnection(request: IncomingMessage, response: ServerResponse) {
  // Announces one byte that never comes, so the client sees a cut-off response. Node holds headers
  // back until the body starts or the response ends, so without `flushHeaders` nothing would be
  // sent before the socket closes.
  response.writeHead(200, { 'content-length': '1' }).flushHeaders();
  request.socket.end();
}

/** Creates the handler for all HTTP requests to this back end. */
export function createHandler(services: Services, controls: Controls, webRoot?: string): Handler {
  const { data, phoneSignIn } = services;
  const appFiles = webRoot ? new AppFiles(webRoot) : undefined;

  // Keys are the method, a space and the decoded path without its query. They must match exactly:
  // 'HEAD /contacts' finds nothing here.
  const routes: Record<string, Handler> = {
    async 'POST /query'(request, response) {
      const body = await readBody(request, maxRequestBytes, controls.uploadBytesPerSecond);
      const result = await handleQuery(services, controls.requests, request.headers, body);
      // Has to come before any header is set, since `breakConnection` writes its own head.
      if (!result) return breakConnection(request, response);
      // Sets the status without `writeHead`, because `sendCompressed` may still add a
      // content-encoding header, which is impossible once the head is written.
      response.statusCode = result.status;
      response.setHeader('content-type', 'application/json');
      await sendCompressed(request, response, result.body);
    },

    async 'POST /phone-auth/codes'(request, response) {
      const { phoneNumber } = await readJson(request);
      const result = phoneSignIn.requestCode(String(phoneNumber));
      sendJson(response, 'error' in result ? 400 : 200, result);
    },

    async 'POST /phone-auth/confirm'(request, response) {
      const { verificationId, code, idToken } = await readJson(request);
      // The token is optional. `String` would turn a missing one into the text 'undefined', so
      // anything but a string becomes undefined instead.
      const currentIdToken = typeof idToken === 'string' ? idToken : undefined;
      const result = phoneSignIn.confirmCode(String(verificationId), String(code), currentIdToken);
      sendJson(response, 'error' in result ? 400 : 200, result);
    },

    async 'POST /phone-auth/renew'(request, response) {
      const { refreshToken } = await readJson(request);
      const result = phoneSignIn.renewTokens(String(refreshToken));
      sendJson(response, 'error' in result ? 400 : 200, result);
    },

    async 'POST /phone-auth/account'(request, response) {
      const { service, code } = await readJson(request);
      const result = signInWithAccount(services, service, String(code));
      sendJson(response, 'error' in result ? 400 : 200, result);
    },

    async 'GET /captcha'(_, response) {
      sendHtml(response, await createCaptchaPage());
    },

    'GET /recaptcha/api.js'(_, response) {
      response
        .writeHead(200, { 'content-type': 'text/javascript; charset=utf-8' })
        .end(createCaptchaScript(data));
    },

    'GET /outside/feedback': (_, response) => sendHtml(response, feedbackPage),

    'GET /people'(_, response) {
      // The page contains sign-in codes, which pages of other origins mustn't read.
      response.removeHeader('access-control-allow-origin');
      // Must follow the header's removal: `sendHtml` writes the head, and headers can't change
      // after that.
      sendHtml(response, createPeoplePage(data, phoneSignIn));
    },

    async 'POST /2/httpapi'(request, response) {
      const { events } = await readJson(request);
      if (!Array.isArray(events)) return sendJson(response, 400, { code: 400, error: 'events are missing' });
      // Skip events that were received before, like the real service.
      const knownIds = new Set(controls.analyticsEvents.map(({ insert_id }) => insert_id));
      const receivedEvents = events as Controls['analyticsEvents'];
      // Adds to the existing array instead of replacing it, so whoever holds a reference to it
      // sees the new events.
      controls.analyticsEvents.push(...receivedEvents.filter(({ insert_id }) => !knownIds.has(insert_id)));
      // Counts skipped events too: if one of three was known, two are stored but the answer says
      // 3.
      sendJson(response, 200, { code: 200, events_ingested: events.length });
    },

    'GET /gifs/v2/categories': (request, response) =>
      sendJson(response, 200, gifService.categories(originOf(request))),

    'GET /gifs/v2/search'(request, response) {
      // The origin serves twice: as the base that `URL` needs to parse a bare path, and as the
      // start of the picture addresses in the results. Without a 'q' the search has no words and
      // finds nothing.
      const origin = originOf(request);
      const { searchParams } = new URL(request.url ?? '', origin);
      sendJson(response, 200, gifService.search(searchParams.get('q') ?? '', origin));
    },

    'GET /remote-config': (_, response) => sendJson(response, 200, controls.remoteConfig),

    'GET /pods/start'(request, response) {
      const { searchParams } = new URL(request.url ?? '', originOf(request));
      sendHtml(response, createPodStartPage(data, searchParams));
    },

    'GET /pods/finish': (_, response) => sendHtml(response, podFinishPage),

    'GET /gallery': (_, response) => sendJson(response, 200, gallery),

    'GET /contacts': (_, response) => sendJson(response, 200, contacts),
  };

  return async (request, response) => {
    // Set before anything else, so that errors and 404s carry it too and pages of other origins
    // can read them. Routes whose pages contain codes remove it again.
    response.setHeader('access-control-allow-origin', '*');
    if (request.method === 'OPTIONS') {
      // Browsers ask this before certain cross-origin requests. The reply echoes the headers they
      // want to send and may be reused for 7200 seconds, or two hours.
      response.writeHead(204, {
        'access-control-allow-methods': 'GET, POST, PUT',
        'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
        'access-control-max-age': '7200',
      });
      return response.end();
    }
    try {
      // The query is cut off before decoding, so an encoded '%3F' stays part of the path.
      // '/gifs/v2/search?q=cat' becomes '/gifs/v2/search'.
      const path = decodePath((request.url ?? '/').split('?')[0]!);
      const route = routes[`${request.method} ${path}`];
      // The `await` matters: without it, a rejected promise would leave the `try` block and never
      // reach the `catch` below. The same goes for uploads and app files.
      if (route) return await route(request, response);
      // False for methods other than PUT and undefined for other paths; both fall through to the
      // next check. The secret is a single path segment.
      const uploadSecret = request.method === 'PUT' && /^\/uploads\/([^/]+)$/.exec(path)?.[1];
      if (uploadSecret) return await handleUpload(request, response, uploadSecret);
      // The word boundary accepts '/outside/google' and '/outside/google/x', but not
      // '/outside/googles'. '/outside/feedback' is an exact route, so it was answered above.
      const service = /^\/outside\/(apple|google|discord|roblox)\b/.exec(path)?.[1] as
        | OutsideService
        | undefined;
      if (service) return sendConsentPage(request, response, service);
      if (path.startsWith('/media/')) return sendMedia(request, response, path);
      // Comes last because a page path without a file of its own falls back to the app's
      // index.html, which would hide whatever is checked after it.
      if (appFiles && request.method === 'GET') return await appFiles.serve(request, response, path);
      response.writeHead(404).end();
    } catch (error) {
      // Once headers are out, the status can no longer change, and writing a second head would
      // throw.
      if (!response.headersSent) sendJson(response, 400, { error: String(error) });
    }
  };

  async function handleUpload(request: IncomingMessage, response: ServerResponse, secret: string) {
    const body = await readBody(request, maxUploadBytes, controls.uploadBytesPerSecond);
    // `receiveUpload` returns the status code, which is the whole answer: the body stays empty.
    response.writeHead(receiveUpload(data, secret, body)).end();
  }

  function sendConsentPage(request: IncomingMessage, response: ServerResponse, service: OutsideService) {
    // A request's url is only a path, so `URL` needs a base. Just the query parameters are used.
    const page = createConsentPage(data, service, new URL(request.url ?? '', services.url).searchParams);
    // The page contains authorization codes, which pages of other origins mustn't read.
    response.removeHeader('access-control-allow-origin');
    return page ? sendHtml(response, page) : response.writeHead(400).end();
  }

  function sendMedia(request: IncomingMessage, response: ServerResponse, path: string) {
    const file = findMedia(data, path);
    if (!file) return response.writeHead(404).end();
    // For a PDF the condition is false, and spreading false adds no header.
    const headers = {
      'content-type': file.type,
      'cache-control': 'public, max-age=31536000, immutable',
      'x-content-type-options': 'nosniff',
      // Users can upload anything. A sandbox prevents an opened file from running scripts on the app's origin. PDFs are
      // excluded, since browsers don't show them in a sandbox.
      ...(file.type !== 'application/pdf' && {
        'content-security-policy': "sandbox; default-src 'none'; style-src 'unsafe-inline'",
      }),
    };
    response.setHeaders(new Headers(headers));
    return sendBytes(request, response, file.bytes);
  }
}
