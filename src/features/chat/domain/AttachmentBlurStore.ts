import { asObject, readBool } from '../../../core/json';
import { logError } from '../../../core/logging/logger';
import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { sharedStorage } from '../../../core/storage/deviceStorage';

const storageKey = 'attachmentUnBlurBox';

/**
 * By attachment id: whether the attachment is blurred until the user reveals it. Stored on this device. Nothing in this
 * app sets a value to true, so only attachments with a value that was already stored are blurred.
 */
export class AttachmentBlurStore extends ObservableStore<Readonly<Record<Id, boolean>>> {
  constructor() {
    super(readStoredBlurs());
  }

  isBlurred = (attachmentId: Id) => this.value[attachmentId] ?? false;

  unblurAttachment(attachmentId: Id) {
    this.change({ [attachmentId]: false });
    try {
      sharedStorage.setItem(storageKey, JSON.stringify(this.value));
    } catch (error) {
      logError(error, 'storing a revealed attachment');
    }
  }
}

function readStoredBlurs(): Record<Id, boolean> {
  try {
    const stored = asObject(JSON.parse(sharedStorage.getItem(storageKey) ?? '{}'));
    return Object.fromEntries(Object.keys(stored).map((id) => [id, readBool(stored, id)]));
  } catch (error) {
    logError(error, 'reading blurred attachments');
    return {};
  }
}
