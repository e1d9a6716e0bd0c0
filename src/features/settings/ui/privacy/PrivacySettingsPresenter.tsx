import { ConfirmSheet } from 'ombrel_ui_components/src/sheets/ConfirmSheet';
import { logTap } from '../../../../core/analytics/events';
import { getRuntimePermissionStatus, openAppSettings } from '../../../../core/device/permissions';
import { isAllowed } from '../../../../core/device/runtimePermission';
import { openPage } from '../../../../core/navigation/navigation';
import { askToConfirm } from '../../../../core/overlays/askToConfirm';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { loadPrivacySettings, savePrivacySettings } from '../../domain/privacySettings';

interface PrivacySettingsViewModel {
  readonly isLoading: boolean;
  /** Only accounts that the user follows can message them. Undefined until loaded. */
  readonly onlyFromFollowed?: boolean;
  /** Whether the app may read the contacts. */
  readonly hasContactsAccess?: boolean;
}

export class PrivacySettingsPresenter extends Presenter<PrivacySettingsViewModel> {
  readonly #closePage: () => void;

  constructor(closePage: () => void) {
    super({ isLoading: true });
    this.#closePage = closePage;
  }

  override start() {
    void this.#readContactsAccess();
    void this.load();
  }

  readonly load = async () => {
    this.emitIfNotClosed({ isLoading: true });
    const result = await withFailureSheet(loadPrivacySettings());
    if ('value' in result) this.emitIfNotClosed({ onlyFromFollowed: result.value });
    this.emitIfNotClosed({ isLoading: false });
  };

  /** The change is shown only after it is saved. */
  readonly changeOnlyFromFollowed = async (onlyFromFollowed: boolean) => {
    if ('failure' in (await withFailureSheet(savePrivacySettings(onlyFromFollowed)))) return;
    logTap('settings_privacy_toggle', strings().onlyDmsFromFollowed, String(onlyFromFollowed));
    this.emitIfNotClosed({ onlyFromFollowed });
  };

  /** Only the phone's settings can change this. */
  readonly changeContactsAccess = async () => {
    const texts = strings();
    const wantsToOpenSettings = await openSheet<true>((close) => (
      <ConfirmSheet
        title={texts.allowOmbrelContactsAccess}
        text={texts.contactsSettingsRedirect}
        primary={{ label: texts.takeMeToSettings, onTap: () => close(true), isHarmless: true }}
        secondary={{ label: texts.cancel, onTap: () => close() }}
      />
    ));
    if (!wantsToOpenSettings || this.isClosed) return;
    this.#closePage();
    await openAppSettings(['contacts']);
  };

  readonly deleteAccount = async () => {
    const { yesDelete, deleteAccountConfirm, deleteAccountAction } = strings();
    logTap('settings_privacy_delete_account_tap');
    const isSure = await askToConfirm({
      confirmLabel: yesDelete,
      title: deleteAccountAction,
      text: deleteAccountConfirm,
    });
    logTap(`settings_privacy_delete_account_${isSure ? 'yes' : 'no'}_tap`);
    if (isSure && !this.isClosed) void openPage('DeleteAccount');
  };

  async #readContactsAccess() {
    const result = await getRuntimePermissionStatus('contacts');
    this.emitIfNotClosed({ hasContactsAccess: 'value' in result && isAllowed(result.value) });
  }
}
