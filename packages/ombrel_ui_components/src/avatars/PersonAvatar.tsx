import type { ComponentProps } from 'react';
import { EmojiAvatar } from './EmojiAvatar';
import { OmbrelAvatar } from './OmbrelAvatar';

/** The fields of a person that determine the avatar. */
export type AvatarPerson = { id: string; profileImage: string };

type Props = Omit<ComponentProps<typeof OmbrelAvatar>, 'image' | 'fallback'> & { person: AvatarPerson };

/** A person's picture. Without a picture, the person has the same smiley everywhere. */
export const PersonAvatar = ({ person: { id, profileImage }, size = 100, ...look }: Props) => (
  <OmbrelAvatar
    {...look}
    image={profileImage}
    size={size}
    fallback={<EmojiAvatar size={size} index={smileyIndexOf(id)} />}
  />
);

const smileyIndexOf = (id: string) => Array.from(id).reduce((sum, letter) => sum + letter.codePointAt(0)!, 0);
