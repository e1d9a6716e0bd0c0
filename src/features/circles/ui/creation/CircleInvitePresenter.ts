import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { inviteContactToCircle } from '../../../profiles/domain/contacts';
import { ContactInvites } from '../../../profiles/ui/shared/ContactInvites';

export class CircleInvitePresenter extends Presenter<object> {
  readonly contacts: ContactInvites;

  constructor(circleId: Id) {
    super({});
    this.contacts = new ContactInvites(inviteContactToCircle(circleId), { isWanted: true });
  }

  override start() {
    void this.contacts.look();
    this.untilClosed(this.contacts.list.stopTyping);
  }
}
