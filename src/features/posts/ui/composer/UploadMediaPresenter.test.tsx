import { expect, test, vi } from 'vitest';
import { isPickingFiles } from '../../../../core/device/isPickingFiles';
import { locate } from '../../../../dependency_injection/locator';
import { PostDraft } from '../../domain/composer/PostDraft';
import { submitPost } from '../../domain/composer/submitPost';
import { UploadMediaPresenter } from './UploadMediaPresenter';

vi.mock('../../domain/composer/submitPost', () => ({ submitPost: vi.fn() }));

test('posting while a video is being replaced posts the replacement', async () => {
  const media = (type: string) => ({ name: '', type, size: 1, source: type, uri: type });
  const draft = locate(PostDraft);
  draft.change({ media: media('video/mp4') });
  isPickingFiles.publish(true);
  const posting = new UploadMediaPresenter('1').post();
  isPickingFiles.publish(false);
  await Promise.resolve();
  draft.change({ media: media('image/png') });
  await posting;
  expect(vi.mocked(submitPost).mock.calls).toEqual([['1', 'IMAGE']]);
});
