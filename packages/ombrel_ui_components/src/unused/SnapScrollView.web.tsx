import { useEffect, useRef, type ComponentRef } from 'react';
import { ScrollView } from 'react-native';
import type { SnapScrollViewProps } from './SnapScrollView';
import { snapTarget } from './snapTarget';

export function SnapScrollView({ anchors: [first, second], ...rest }: SnapScrollViewProps) {
  const view = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => {
    const element = view.current!.getScrollableNode() as unknown as HTMLElement;
    const snap = ({ target }: Event) => {
      const top = snapTarget(first, second, element.scrollTop);
      // Lists inside it fire `scrollend` too.
      if (target === element && top !== undefined) view.current!.scrollTo({ y: top, animated: true });
    };
    element.addEventListener('scrollend', snap);
    return () => element.removeEventListener('scrollend', snap);
  }, [first, second]);
  return <ScrollView {...rest} ref={view} />;
}
