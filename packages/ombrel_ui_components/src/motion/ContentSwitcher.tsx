import type { ReactNode } from 'react';
import { MovingView } from './MovingView';

type Props = { showPlaceholder: boolean; placeholder: ReactNode; children: ReactNode };

/** Shows something else until the content is there, which then fades in. */
export function ContentSwitcher({ showPlaceholder, placeholder, children }: Props) {
  return (
    <MovingView key={`${showPlaceholder}`} style={appearing}>
      {showPlaceholder ? placeholder : children}
    </MovingView>
  );
}

const appearing = { animationName: { from: { opacity: 0 } }, animationDuration: 300 } as const;
