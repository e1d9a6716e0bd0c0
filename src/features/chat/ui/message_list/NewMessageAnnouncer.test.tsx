import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { OmbrelUiProvider } from 'ombrel_ui_components/src/OmbrelUiProvider';
import { strings } from '../../../../localization/strings';
import type { ChatMessage } from '../../domain/chatMessage';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';
import { NewMessageAnnouncer } from './NewMessageAnnouncer';

const wrapper = ({ children }: { children: ReactNode }) => (
  <OmbrelUiProvider texts={strings()}>{children}</OmbrelUiProvider>
);

/** A message sent at this minute, by a back end whose clock is years behind the device's. */
const createRow = (username: string, content: string, minute: number, id = content) => {
  const createdAt = new Date(Date.UTC(2020, 0, 1, 0, minute)).toISOString();
  const message = { id, content, createdAt, author: { username } } as ChatMessage;
  return { key: content, isMine: username === 'ann', message } as ChatMessageListItem;
};

test('announces only new messages from others, each once', () => {
  const [older, newest] = [createRow('ben', 'long ago', 1), createRow('ann', 'before', 2)];
  const unsent = createRow('ann', 'not sent', 0, '');
  const newRows = [createRow('cleo', 'hi', 4), createRow('ben', 'hello', 5)];
  const ownRow = createRow('ann', 'me too', 6);
  const { rerender } = render(<NewMessageAnnouncer rows={[unsent]} hasOlder />, { wrapper });
  const renderAndRead = (...rows: ChatMessageListItem[]) => {
    rerender(<NewMessageAnnouncer rows={rows} hasOlder />);
    return [...screen.getByRole('log').children].map(({ textContent }) => textContent);
  };
  expect(renderAndRead(newest)).toEqual([]);
  expect(renderAndRead(older, newest)).toEqual([]);
  expect(renderAndRead(older, newest, ...newRows)).toEqual(['@cleo: hi', '@ben: hello']);
  expect(renderAndRead(older, newest, ...newRows, ownRow)).toEqual(['@cleo: hi', '@ben: hello']);
  expect(renderAndRead(older, newest, ...newRows, ownRow, createRow('ben', 'so', 7))).toEqual(['@ben: so']);
  // After a deletion, an older message is the newest again.
  expect(renderAndRead(older, newest, ...newRows)).toEqual(['@ben: so']);
});

test('announces the first message of a chat', () => {
  const { rerender } = render(<NewMessageAnnouncer rows={[]} hasOlder={false} />, { wrapper });
  rerender(<NewMessageAnnouncer rows={[createRow('ben', 'hi', 1)]} hasOlder={false} />);
  expect(screen.getByRole('log').textContent).toBe('@ben: hi');
});
