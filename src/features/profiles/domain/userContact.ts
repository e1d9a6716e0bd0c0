import type { ContactPhone } from '../../../core/device/contacts';
import type { Id } from '../../../core/paging';

/** Somebody in the address book that a person has sent to the back end. */
export interface UserContact {
  readonly id: Id;
  readonly name: string;
  readonly phone: ContactPhone;
  /** Its address on the phone, where there is one. */
  readonly photo?: string;
}
