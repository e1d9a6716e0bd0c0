import type { ComponentProps } from 'react';
import { EmojiAvatar } from './EmojiAvatar';
import { OmbrelAvatar } from './OmbrelAvatar';

/** What a person is known by at a glance. */
export type Face = { id: string; profileImage: string };

type Props = Omit<ComponentProps<typeof OmbrelAvatar>, 'image' | 'fallback'> & { person: Face };

/** Somebody's picture. Without one it is the same smiley wherever they are shown. */
export const PersonAvatar = ({ person: { id, profileImage }, size = 100, ...look }: Props) => (
  <OmbrelAvatar
    {...look}
    image={profileImage}
    size={size}
    fallback={<EmojiAvatar size={size} index={numberOf(id)} />}
  />
);

const numberOf = (id: string) => Array.from(id).reduce((sum, letter) => sum + letter.codePointAt(0)!, 0);
