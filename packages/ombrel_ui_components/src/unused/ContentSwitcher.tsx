import type { ReactNode } from 'react';
import { FadeOnChange } from '../motion/FadeOnChange';

type Props = { showPlaceholder: boolean; placeholder: ReactNode; children: ReactNode };

/** Shows a placeholder until the content is ready, which then fades in. */
export function ContentSwitcher({ showPlaceholder, placeholder, children }: Props) {
  return <FadeOnChange contentKey={showPlaceholder}>{showPlaceholder ? placeholder : children}</FadeOnChange>;
}
