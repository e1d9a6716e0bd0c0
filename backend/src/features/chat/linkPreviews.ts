import { randomUUID } from 'node:crypto';
import type { Chat } from '../../data/chats.ts';
import type { LinkPreview, Message } from '../../data/messages.ts';
import type { Services, Site } from '../../services.ts';
import { describeAppPage } from '../links/describeAppPage.ts';
import { publishMessage } from './deliverMessage.ts';

/** Simulates the time for fetching a page. */
const loadingMilliseconds = 100;

/** Creates a preview for each link to the app in a text. `loadPreview` then adds the page's title and picture. */
export function createPreviews(content: string, { appUrl }: Site): LinkPreview[] {
  const links = content.match(/https?:\/\/[^\s<>"]+/g) ?? [];
  const appLinks = links
    .map((link) => link.replace(/[.,:;!?)]+$/, ''))
    .filter((link) => URL.parse(link)?.origin === appUrl);
  return [...new Set(appLinks)].map((url) => ({
    id: randomUUID(),
    status: 'LOADING',
    linkMetaData: { title: '', description: '', imageUrl: '', host: new URL(url).host, url },
  }));
}

export function loadPreview(preview: LinkPreview, site: Site, chat: Chat): LinkPreview {
  const metaData = describeAppPage(new URL(preview.linkMetaData.url), site.data, chat.circleId);
  if (!metaData) return { ...preview, status: 'ERROR' };
  return { ...preview, status: 'SUCCESS', linkMetaData: { ...preview.linkMetaData, ...metaData } };
}

/** Loads a message's previews shortly after it was sent, and publishes the updated message to the chat. */
export function loadPreviewsLater(services: Services, chat: Chat, message: Message) {
  if (message.previews.length === 0) return;
  const load = () => {
    if (message.isDeleted) return;
    message.previews = message.previews.map((preview) => loadPreview(preview, services, chat));
    publishMessage(services, 'message.updated', message);
  };
  setTimeout(load, loadingMilliseconds).unref();
}
