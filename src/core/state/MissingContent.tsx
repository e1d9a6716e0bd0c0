import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import type { Problem } from '../graphql/problemOf';

interface Props {
  /** Undefined while loading. */
  problem: Problem | undefined;
  /** The message if the content doesn't exist, or no longer does. */
  goneMessage: string;
  onRetry: () => void;
  /** Shown if only members of the circle can see the content. */
  children?: ReactNode;
}

/** Shown in place of a page's content: a loader, or the reason why there is no content. */
export const MissingContent = ({ problem, goneMessage, onRetry, children }: Props) => (
  <View style={styles.middle}>
    {problem === undefined && <OmbrelLoader />}
    {problem === 'notLoaded' && <NotLoadedNotice onRetry={onRetry} />}
    {problem === 'gone' && <OutlinedNotice title={goneMessage} />}
    {problem === 'private' && children}
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
