import { randomUUID } from 'node:crypto';
import type { Chat } from '../../data/chats.ts';
import type { LinkPreview, Message } from '../../data/messages.ts';
import type { Services, Site } from '../../services.ts';
import { describeOwnPage } from '../links/describeOwnPage.ts';
import { publishMessage } from './deliverMessage.ts';

/** As if the page behind a link had to be fetched. */
const loadingMilliseconds = 100;

/** Previews, still to be loaded, for the links in a text that lead to this site. */
export function previewsFor(content: string, { appUrl }: Site): LinkPreview[] {
  const links = content.match(/https?:\/\/[^\s<>"]+/g) ?? [];
  const own = links
    .map((link) => link.replace(/[.,:;!?)]+$/, ''))
    .filter((link) => URL.parse(link)?.origin === appUrl);
  return [...new Set(own)].map((url) => ({
    id: randomUUID(),
    status: 'LOADING',
    linkMetaData: { title: '', description: '', imageUrl: '', host: new URL(url).host, url },
  }));
}

export function loadPreview(preview: LinkPreview, site: Site, chat: Chat): LinkPreview {
  const found = describeOwnPage(new URL(preview.linkMetaData.url), site.data, chat.circleId);
  if (!found) return { ...preview, status: 'ERROR' };
  return { ...preview, status: 'SUCCESS', linkMetaData: { ...preview.linkMetaData, ...found } };
}

/** Loads the previews of a message a moment after it was sent, and tells those who follow the chat. */
export function loadPreviewsLater(services: Services, chat: Chat, message: Message) {
  if (message.previews.length === 0) return;
  const load = () => {
    if (message.isDeleted) return;
    message.previews = message.previews.map((preview) => loadPreview(preview, services, chat));
    publishMessage(services, 'message.updated', message);
  };
  setTimeout(load, loadingMilliseconds).unref();
}
