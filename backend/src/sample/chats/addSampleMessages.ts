import { attachFile } from '../../data/attachments.ts';
import type { Chat } from '../../data/chats.ts';
import type { Data } from '../../data/data.ts';
import { addMessage, type MessageComponent } from '../../data/messages.ts';
import { loadPreview, createPreviews } from '../../features/chat/linkPreviews.ts';
import { createPdf } from '../../media/createPdf.ts';
import type { Site } from '../../services.ts';
import { circleId } from '../circles.ts';
import { addSampleFiles, photoFile, videoFile } from '../files.ts';
import { type Format, postId } from '../posts.ts';

export interface SampleChat {
  /** User names. The first person is the director of a group. */
  usernames: string[];
  name?: string;
  /** In the format of `addSampleMessages`. */
  lines: string;
  lastMinutesAgo: number;
  /** How many of the last lines the first person hasn't read. */
  unread: number;
}

const defaultPause = 3;

/**
 * Adds messages to a chat from lines like "0 look at this | photo bread square | ❤️ 1 2". A line begins with its
 * author's index in `people`. Marks can follow: an attachment or component ("photo", "video", "file", "post",
 * "invites", "glitter"), "answers 2" for a reply to the message two lines above, "later 40" for a pause of 40 minutes
 * before the message, and reactions with the indexes of the people who reacted.
 */
export function addSampleMessages(
  site: Site,
  chat: Chat,
  people: string[],
  lines: string,
  lastMessageTime: number,
) {
  const { data, appUrl } = site;
  const parsedLines = lines.trim().split('\n').map(parseLine);
  let time = lastMessageTime - parsedLines.slice(1).reduce((sum, { pause }) => sum + pause, 0) * 60_000;
  for (const [i, { authorIndex, text, marks, pause }] of parsedLines.entries()) {
    if (i > 0) time += pause * 60_000;
    const id = chat.id.slice(0, 24) + chat.lastMessageNumber.toString(16).padStart(12, '0');
    const authorId = people[authorIndex]!;
    const content = text.replaceAll('{site}', appUrl);
    const linesBack = Number(findMarks(marks, 'answers')[0] ?? 0);
    addMessage(data, chat, {
      id,
      authorId,
      content,
      createdAt: new Date(time).toISOString(),
      repliedToId: linesBack ? chat.messages.at(-linesBack)!.id : '',
      attachmentIds: attachmentsOf(data, marks, id, authorId),
      component: componentOf(marks, authorId, people),
      previews: createPreviews(content, site).map((preview) => loadPreview(preview, site, chat)),
      reactions: new Map(reactionsOf(marks, people)),
    });
  }
}

function parseLine(line: string) {
  const [message = '', ...marks] = line.trim().split(' | ');
  const pause = Number(findMarks(marks, 'later')[0] ?? defaultPause);
  return { authorIndex: Number(message[0]), text: message.slice('0 '.length), marks, pause };
}

/** Returns what follows the first word in all marks that begin with `kind`. */
const findMarks = (marks: string[], kind: string) =>
  marks.filter((mark) => mark.split(' ')[0] === kind).map((mark) => mark.slice(kind.length + 1));

const reactionsOf = (marks: string[], people: string[]) =>
  marks
    .filter((mark) => !/^[a-z]/.test(mark))
    .map((mark) => mark.split(' '))
    .map(
      ([reaction, ...indexes]) =>
        [reaction!, new Set(indexes.map((index) => people[Number(index)]!))] as const,
    );

function componentOf(marks: string[], senderId: string, people: string[]): MessageComponent | undefined {
  const [shortId] = findMarks(marks, 'post');
  if (shortId) return { type: 'POST', postId: postId(shortId) };
  const [circle] = findMarks(marks, 'invites');
  const userId = people.find((id) => id !== senderId)!;
  if (circle) return { type: 'CIRCLE_INVITE', circleId: circleId(circle), userId };
  return marks.includes('glitter') ? { type: 'GLITTER_BOMB', senderId } : undefined;
}

function attachmentsOf(data: Data, marks: string[], messageId: string, ownerId: string): string[] {
  const photos = findMarks(marks, 'photo').map((photo, i) => {
    const [subject = '', format] = photo.split(' ');
    return photoFile(subject, `${messageId}-${i}`, format as Format | undefined);
  });
  const media = [...photos, ...findMarks(marks, 'video').map(videoFile)];
  const documents = findMarks(marks, 'file').map((filename) => {
    const lines = ['Written for the people of this chat.', 'Bring something warm.'];
    const file = { type: 'application/pdf', bytes: createPdf(filename.replace('.pdf', ''), lines) };
    return attachFile(data, { ownerId, filename, fileType: 'application/pdf' }, file).id;
  });
  return [...addSampleFiles(data, messageId, ownerId, media), ...documents];
}
