import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { inviteContactToCircle } from '../../../profiles/domain/contacts';
import { ContactInvites } from '../../../profiles/ui/shared/ContactInvites';

export class CircleInvitePresenter extends Presenter<object> {
  readonly contacts: ContactInvites;

  constructor(circleId: Id) {
    super({});
    const invite = inviteContactToCircle(circleId);
    this.contacts = new ContactInvites(
      async (...contact) => 'value' in (await withFailureSheet(invite(...contact))),
      { shouldUploadContacts: true },
    );
  }

  override start() {
    void this.contacts.checkAccess();
  }
}
