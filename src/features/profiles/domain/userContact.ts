import type { ContactPhone } from '../../../core/device/contacts';
import type { Id } from '../../../core/paging';

/** A contact from the user's uploaded address book. */
export interface UserContact {
  readonly id: Id;
  readonly name: string;
  readonly phone: ContactPhone;
  /** The photo's URI on the phone, if there is one. */
  readonly photo?: string;
}
