import { pickDocuments } from '../../../../core/device/documentPicker';
import { chooseOtherFiles, type GalleryAsset } from '../../../../core/device/gallery';
import { openAppSettings, requestRuntimePermission } from '../../../../core/device/permissions';
import { isAllowed, type RuntimePermission } from '../../../../core/device/runtimePermission';
import { isEqual } from '../../../../core/equality';
import type { PickedMedia } from '../../../../core/files/PickedFile';
import { removeInvalidFiles } from '../../../../core/files/removeInvalidFiles';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { successOrNull } from '../../../../core/result';
import { Session } from '../../../../core/session/Session';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { PhoneGallery } from '../../domain/gallery/PhoneGallery';
import { takeMedia } from './takeMedia';

export type MediaPickerSource = 'gallery' | 'file' | 'cameraImage' | 'cameraVideo';

const neededPermissions: Record<MediaPickerSource, readonly RuntimePermission[]> = {
  gallery: ['gallery'],
  file: ['files'],
  cameraImage: ['camera'],
  cameraVideo: ['camera', 'microphone'],
};

/** The message or comment that the files belong to. */
interface Owner {
  readonly sources: readonly MediaPickerSource[];
  readonly kinds: readonly GalleryAsset['kind'][];
  /** Returns false and shows a message if no more files fit. */
  readonly canAttachMore: () => boolean;
  readonly attach: (media: readonly PickedMedia[]) => void;
  readonly detach: (uri: string) => void;
  readonly sendDocuments?: (documents: readonly PickedMedia[]) => void;
}

interface MediaPickerState {
  readonly source: MediaPickerSource;
  readonly refusedPermissions: readonly RuntimePermission[];
  /** True only for the first permission request. During later ones, the gallery stays visible. */
  readonly isFirstRequestPending: boolean;
  /** True while a send waits for chosen files. */
  readonly isWaitingToSend: boolean;
}

/** Chooses the attachments of a message or comment. Remembers earlier choices while its panel is closed. */
export class MediaPickerStore extends ObservableStore<MediaPickerState> {
  readonly owner: Owner;
  readonly gallery: PhoneGallery;
  readonly #pendingAttachments = new Set<Promise<boolean>>();
  readonly #session = locate(Session).signal;

  constructor(owner: Owner) {
    super({ source: 'gallery', refusedPermissions: [], isFirstRequestPending: true, isWaitingToSend: false });
    this.owner = owner;
    this.gallery = new PhoneGallery(owner.kinds);
  }

  readonly requestPermissions = () => this.#request(neededPermissions[this.value.source]);

  readonly select = async (source: MediaPickerSource) => {
    if (!this.owner.canAttachMore()) return;
    this.change({ source });
    await this.#request(neededPermissions[source]);
    if (missingPermissions(this.value).length > 0 || this.value.source !== source) return;
    if (source === 'file') {
      const documents = await pickDocuments();
      if (documents.length > 0) this.owner.sendDocuments?.(documents);
    } else if (source !== 'gallery') {
      const capture = takeMedia(source === 'cameraImage' ? 'IMAGE' : 'VIDEO');
      await this.#attach(capture.then((media) => (media ? [media] : [])));
      this.change({ source: 'gallery' });
    }
  };

  readonly toggle = async (asset: GalleryAsset, isChosen: boolean) => {
    const { copies, loadingIds } = this.gallery.value;
    if (isChosen) return this.owner.detach(copies[asset.id]!.uri);
    if (loadingIds.includes(asset.id) || !this.owner.canAttachMore()) return;
    const copy = withFailureSheet(this.gallery.fetch(asset));
    await this.#attach(copy.then((result) => ('value' in result ? [result.value] : undefined)));
  };

  /**
   * Call this before sending: chosen files may still be loading. Returns false if nothing should be sent any more: a
   * file failed to load or can't be sent, the user signed out, or the value of `readDraft` has changed, for example
   * because the user has sent the text from a reopened page.
   */
  readonly waitForAttachments = async (readDraft: () => unknown) => {
    const draftBefore = readDraft();
    this.change({ isWaitingToSend: this.#pendingAttachments.size > 0 });
    const areAllAttached = (await Promise.all(this.#pendingAttachments)).every(Boolean);
    this.change({ isWaitingToSend: false });
    return areAllAttached && !this.#session.aborted && isEqual(readDraft(), draftBefore);
  };

  readonly chooseOtherFiles = async () => {
    if (!this.owner.canAttachMore()) return;
    const readFiles = await chooseOtherFiles?.(this.owner.kinds);
    if (readFiles) await this.#attach(readFiles());
  };

  readonly openSettings = async () => {
    await openAppSettings(missingPermissions(this.value));
    // The user may have granted more than what was missing.
    await this.#request(this.value.refusedPermissions);
  };

  async #attach(loading: Promise<readonly PickedMedia[] | undefined>) {
    const attaching = loading.then((media) => {
      const validFiles = removeInvalidFiles(media ?? []);
      if (validFiles.length > 0) this.owner.attach(validFiles);
      return validFiles.length === media?.length;
    });
    this.#pendingAttachments.add(attaching);
    await attaching;
    this.#pendingAttachments.delete(attaching);
  }

  async #request(permissions: readonly RuntimePermission[]) {
    for (const permission of permissions) {
      // A failed request counts as refused.
      const status = successOrNull(await requestRuntimePermission(permission)) ?? 'unknown';
      const others = this.value.refusedPermissions.filter((other) => other !== permission);
      this.change({ refusedPermissions: isAllowed(status) ? others : [...others, permission] });
    }
    this.change({ isFirstRequestPending: false });
  }
}

/** The missing permissions of the selected source, or else of the gallery, which is shown below it. */
export function missingPermissions({
  source,
  refusedPermissions,
}: MediaPickerState): readonly RuntimePermission[] {
  const missing = neededPermissions[source].filter((permission) => refusedPermissions.includes(permission));
  return missing.length > 0
    ? missing
    : neededPermissions.gallery.filter((permission) => refusedPermissions.includes(permission));
}
