import {
  useId,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
  type ComponentRef,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useFocusTrap } from '../focus/useFocusTrap';
import { useCloseOnBack } from '../focus/useCloseOnBack';
import { OverlayErrorBoundary } from '../layout/OverlayErrorBoundary';
import { useUiLog } from '../OmbrelUiProvider';

interface FullScreenEntry {
  readonly content: ReactNode;
  readonly onLeave: () => void;
}

let fullScreenEntries: ReadonlyMap<string, FullScreenEntry> = new Map();
const listeners = new Set<() => void>();

function setEntry(key: string, entry?: FullScreenEntry) {
  const entries = new Map(fullScreenEntries);
  if (entry) entries.set(key, entry);
  else entries.delete(key);
  fullScreenEntries = entries;
  for (const listener of listeners) listener();
}

/**
 * Renders its children on top of the whole app, inside the `FullScreenLayer`. They only get the contexts that are
 * provided around that layer.
 */
export function FullScreen({ onLeave, children }: { onLeave: () => void; children: ReactNode }) {
  const key = useId();
  useLayoutEffect(() => setEntry(key, { content: children, onLeave }));
  useLayoutEffect(() => () => setEntry(key), [key]);
  return null;
}

const useFullScreenEntries = () =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    () => fullScreenEntries,
  );

/** Returns true while something covers the whole app. */
export const useHasFullScreenContent = () => useFullScreenEntries().size > 0;

/** Rendered once in the app, above the pages and below sheets and toasts. `isCovered` is true while a sheet is open. */
export function FullScreenLayer({ isCovered = false }) {
  const entries = useFullScreenEntries();
  useCloseOnBack(entries.size > 0, () => [...entries.values()].at(-1)?.onLeave());
  const log = useUiLog();
  return [...entries].map(([key, { content, onLeave }], i) => (
    <FullScreenDialog key={key} isInFront={i === entries.size - 1} isCovered={isCovered}>
      <OverlayErrorBoundary
        onFail={(error) => {
          log('full-screen content failed to render', error);
          onLeave();
        }}
      >
        {content}
      </OverlayErrorBoundary>
    </FullScreenDialog>
  ));
}

type FullScreenDialogProps = { isInFront: boolean; isCovered: boolean; children: ReactNode };

function FullScreenDialog({ isInFront, isCovered, children }: FullScreenDialogProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  useFocusTrap(view, isInFront);
  return (
    <View
      ref={view}
      role="dialog"
      aria-modal
      aria-hidden={isCovered || !isInFront}
      tabIndex={-1}
      style={styles.screen}
    >
      {children}
    </View>
  );
}

// Only the content takes taps. While it fades out, it ignores them, so that they reach the page below.
const styles = StyleSheet.create({ screen: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
