import { copyToClipboard } from '../../../../core/device/clipboard';
import { sendSms } from '../../../../core/device/sms';
import { shareOrCopy } from '../../../../core/overlays/shareOrCopy';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { ContactInvites } from '../../../profiles/ui/shared/ContactInvites';

export class InviteContactsPresenter extends Presenter<{ readonly isCopied: boolean }> {
  readonly contacts = new ContactInvites((id) => this.#sendSmsTo(id), { shouldUploadContacts: true });
  readonly #shareLink: string;

  constructor(shareLink: string) {
    super({ isCopied: false });
    this.#shareLink = shareLink;
  }

  override start() {
    void this.contacts.checkAccess();
  }

  readonly copy = async () => {
    const isCopied = await copyToClipboard(this.#shareLink);
    if (isCopied) this.emitIfNotClosed({ isCopied });
    else void showFailureToast();
  };

  readonly share = () => void shareOrCopy(this.#shareLink);

  async #sendSmsTo(contactId: Id) {
    const contact = this.contacts.list.state.value.list.items.find(({ id }) => id === contactId);
    return contact !== undefined && sendSms(contact.phone.number, strings().comeJoinMe(this.#shareLink));
  }
}
