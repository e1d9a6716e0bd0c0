// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { locate } from '../../../../dependency_injection/locator';
import { ChatDraftStorage } from './ChatDraftStorage';

test('after an update of the app, an unsent message still has its last send attempt', () => {
  const lastAttempt = { afterId: 'm1', afterTime: '2027-01-01', attachmentIds: [], otherIds: [] };
  // As stored by earlier versions.
  const stored = [{ localId: '1', text: 'soup?', files: [], goneOut: lastAttempt }];
  locate(DraftTexts).save('unsent in c1', JSON.stringify(stored));
  expect(new ChatDraftStorage('c1').readUnsentMessages()).toMatchObject([{ sendAttempt: lastAttempt }]);
});
