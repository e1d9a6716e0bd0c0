import { EmojiAvatar } from 'ombrel_ui_components/src/avatars/EmojiAvatar';
import { OmbrelAvatar } from 'ombrel_ui_components/src/avatars/OmbrelAvatar';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';

const size = 40;

/** Somebody in a list of a chat's people. Without a picture it is always the same smiley. */
export const PersonFace = ({ person: { id, profileImage, isVerified } }: { person: Person }) => (
  <OmbrelAvatar
    image={profileImage}
    size={size}
    backgroundColor="#F1F7FC"
    fallback={<EmojiAvatar size={size} index={numberOf(id)} />}
    isVerified={isVerified}
  />
);

const numberOf = (id: Id) => Array.from(id).reduce((sum, letter) => sum + letter.codePointAt(0)!, 0);
